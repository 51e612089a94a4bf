/*
 * Writes each value as culture-independent text into a field and parses it when it is read.
 * Setters pass through SetWhenLoaded to Set, which finds or creates the document and adds the
 * change. Getters pass through Get, which gives the default when the key is missing or the
 * document is not loaded. Text that cannot be parsed is a different case: int and float give 0 and
 * bool gives false, while long and DateTime throw.
 */
using System.Globalization;
using Quenmark.DataStorage.Documents;
using Quenmark.DataStorage.Providers;
using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.States;

/// <summary>Typed values as texts in the fields of one document. What is set before the document is loaded is lost.</summary>
public class StorageDocument<TDocument>(IProviderDocumentStored<TDocument> documentStored) : StorageEvents, IStorage
    where TDocument : IDocumentStored
{
    private readonly IProviderDocumentStored<TDocument> _providerDocumentStored =
        documentStored ?? throw new ArgumentNullException(nameof(documentStored));

    /// <summary>
    /// Null when the document is not loaded, does not exist or has no fields yet. It is fetched
    /// anew at each use, so a replaced document is noticed.
    /// </summary>
    private IDictionary<string, object?>? Fields => _providerDocumentStored.IsLoaded() ? _providerDocumentStored.GetDocument()?.GetData() : null;

    public virtual void SetInt(string key, int value) => SetWhenLoaded(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// The default stands for a missing key only: a field with "12x" gives 0, whatever the default
    /// is.
    /// </summary>
    public virtual int GetInt(string key, int defaultValue) =>
        Get(key, defaultValue, static text => int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value : 0);

    public virtual void SetFloat(string key, float value) => SetWhenLoaded(key, value.ToString(CultureInfo.InvariantCulture));

    public virtual float GetFloat(string key, float defaultValue) =>
        Get(key, defaultValue, static text => float.TryParse(text, CultureInfo.InvariantCulture, out float value) ? value : 0);

    /// <summary>
    /// A null value asks the document to remove the field.
    /// </summary>
    public virtual void SetString(string key, string? value) => SetWhenLoaded(key, value);

    /// <summary>
    /// A field that is there but holds no text gives null, not the default.
    /// </summary>
    public virtual string? GetString(string key, string? defaultValue) => Get(key, defaultValue, static text => text);

    /// <summary>
    /// Written as "True" or "False", which bool.TryParse reads back regardless of case.
    /// </summary>
    public virtual void SetBool(string key, bool value) => SetWhenLoaded(key, value.ToString());

    public virtual bool GetBool(string key, bool defaultValue) =>
        Get(key, defaultValue, static text => bool.TryParse(text, out bool value) && value);

    /// <summary>
    /// Only the ticks are kept, not whether the time is UTC or local; it comes back as Unspecified,
    /// so writer and reader must agree on one kind.
    /// </summary>
    public virtual void SetDateTime(string key, DateTime value) => SetLong(key, value.Ticks);

    /// <summary>
    /// The default also serves for a field that is no text. Text that is no whole number, or ticks
    /// out of range, throw.
    /// </summary>
    public virtual DateTime GetDateTime(string key, DateTime defaultValue) =>
        Get(key, defaultValue, text => text is null ? defaultValue : new DateTime(long.Parse(text, CultureInfo.InvariantCulture)));

    public virtual void SetLong(string key, long value) => SetWhenLoaded(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Gives the default for a field that is no text, but throws for text that is not a long.
    /// </summary>
    public virtual long GetLong(string key, long defaultValue) =>
        Get(key, defaultValue, text => text is null ? defaultValue : long.Parse(text, CultureInfo.InvariantCulture));

    public virtual bool Has(string key) => Fields?.ContainsKey(key) == true;

    /// <summary>
    /// This and the other typed checks look only for the key: HasInt is also true for a key written
    /// by SetString.
    /// </summary>
    public virtual bool HasInt(string key) => Has(key);

    public virtual bool HasFloat(string key) => Has(key);

    public virtual bool HasString(string key) => Has(key);

    public virtual bool HasBool(string key) => Has(key);

    public virtual bool HasDateTime(string key) => Has(key);

    public virtual bool HasLong(string key) => Has(key);

    /// <summary>
    /// The document is created with the first write. If the provider has none to give, the change
    /// is dropped.
    /// </summary>
    protected virtual void Set(string key, string? text) =>
        (_providerDocumentStored.GetDocument() ?? _providerDocumentStored.CreateDocument())?.AddFieldChange(key, text);

    private void SetWhenLoaded(string key, string? text)
    {
        // A document created before loading could be thrown away by the load, as the bucket
        // collection clears its buckets first.
        if (_providerDocumentStored.IsLoaded())
        {
            Set(key, text);
        }
    }

    /// <param name="read">Gets null for a field that is no text.</param>
    private T Get<T>(string key, T defaultValue, Func<string?, T> read) => Has(key) ? read(Fields![key] as string) : defaultValue;
}
