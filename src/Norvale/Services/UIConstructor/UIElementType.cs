namespace Norvale.Services.UIConstructor;

/// <summary>What a row can be made of.</summary>
public enum UIElementType
{
    Text,
    Prescript,
    Image,
    Button,
    Toggle,
    InputField,
    Dropdown,
}
