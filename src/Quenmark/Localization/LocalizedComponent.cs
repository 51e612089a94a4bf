namespace Extensions.Localization;

/// <summary>Put it on a label: <c>new Label(style) { Traits = { new LocalizedComponent { Key = key } } }</c>.</summary>
public sealed class LocalizedComponent : LocalizedRunes
{
    protected override ILocalizationController? GetController() => Localization.Instance.Controller;
}
