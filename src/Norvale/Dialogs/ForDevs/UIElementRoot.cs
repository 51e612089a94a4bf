using QuenMark.Utils.Pool;

namespace Norvale.Dialogs.ForDevs;

/// <summary>One row of a developers' screen.</summary>
public abstract class UIElementRoot(UIElementRootType elementRootType) : BasePoolItem
{
    public override object GetKey() => elementRootType;

    /// <summary>Shows what the config describes, and answers itself.</summary>
    public abstract UIElementRoot Configure(UIElementRootConfig config);
}
