using Kiln;
using QuenMark.Utils.Pool;

namespace Norvale.Services.UIConstructor;

/// <summary>One row of a developers' screen.</summary>
/// <param name="elementRootType">Its kind.</param>
/// <param name="makeContent">Makes what is in it, once it is needed.</param>
public sealed class UIElementRoot(UIElementRootType elementRootType, Func<Node> makeContent) : BasePoolItem
{
    private Node? _content;
    private List<UIElement> _childElements = [];

    public override object GetKey() => elementRootType;

    public override void InitializePoolItem()
    {
        if (_content is null)
        {
            Add(_content = makeContent());
            ConstructElement();
        }
    }

    /// <summary>Collects what the row is made of.</summary>
    public void ConstructElement() => _childElements = FindAll<UIElement>();

    public bool CanShowChildElements() => _childElements.Count > 0;

    public override void ReleasePoolItem() => _childElements.ForEach(static element => element.Release());

    /// <summary>Shows what the config describes, and answers itself.</summary>
    public UIElementRoot Configure(UIElementRootConfig rootConfig)
    {
        _childElements.ForEach(element => element.Configure(rootConfig.GetValueOrDefault(element.GetElementType())));
        Size = PreferredSize = _content!.Size;
        return this;
    }
}
