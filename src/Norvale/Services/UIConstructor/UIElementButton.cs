/*
 * Runs the callback from a row's config when its button is clicked. ConfigureByType subscribes and
 * Release unsubscribes; configuring twice without a Release between them would run the callback
 * twice per click.
 */
using Kiln;

namespace Norvale.Services.UIConstructor;

public sealed class UIElementButton : UIElementConfigured<UIElementButtonConfig, Button>
{
    public override UIElementType GetElementType() => UIElementType.Button;

    public override void ConfigureByType() => Control.Clicked += OnClick;

    public override void Release()
    {
        base.Release();
        Control.Clicked -= OnClick;
    }

    private void OnClick() => Config?.OnClick?.Invoke();
}
