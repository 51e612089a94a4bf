/*
 * Shows one wide button captioned for the tutorial's type, and hands its clicks to the inherited
 * OnClick, which removes the tutorial unless the setting leaves hiding to code.
 */
using System.Numerics;
using Norvale.Looks;

namespace Norvale.Tutorials;

/// <summary>The button with which the player answers the guide: "Got it."</summary>
public sealed class ButtonCombineView : CombineView
{
    private readonly PushButton _button = Buttons.Wide("");

    public ButtonCombineView()
    {
        BaseSize = Size = _button.Size = new Vector2(280, 96);
        _button.Clicked += OnClick;
        Add(_button);
    }

    public override CombineType CombineType => CombineType.Button;

    public override void ReInit(TutorialSetting setting, TutorialView parentView)
    {
        base.ReInit(setting, parentView);
        _button.Caption!.Text = GetText("Tutorial.Button.");
    }
}
