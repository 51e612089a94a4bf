namespace Extensions.Localization;

/// <summary>One text of one language.</summary>
public abstract class BaseStringData(string value)
{
    /// <summary>The text as it was written.</summary>
    public string GetValue() => value;

    /// <summary>The text as the player sees it.</summary>
    public abstract string GetView(params object[]? args);

    public override string ToString() => value;
}
