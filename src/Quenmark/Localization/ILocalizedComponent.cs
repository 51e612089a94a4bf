namespace Extensions.Localization;

public interface ILocalizedComponent
{
    /// <summary>A text as it stands. The next change of language brings the key's text back, if there is a key.</summary>
    void Set(string text);

    void SetKey(string key);

    void SetKeyFormat(string key, params string[] args);

    void SetFormat(params string[] args);
}
