/*
 * Exercises the key-value storages by putting a cache, a composite, a guard and key mappers around
 * one storage that writes to the preferences. A test usually writes through one layer and reads
 * through another, so the value that comes back shows which layer answered. Expected values are
 * gathered in tuples, whose elements are evaluated left to right, so an earlier read can affect a
 * later one. xUnit makes a new instance for each test, so host and storage start afresh and
 * Dispose ends the host.
 */
using Kiln;
using Quenmark.DataStorage.Storages;

namespace Quenmark.Tests.DataStorage;

public sealed class StoragesTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly StorageLocalPrefs _prefs = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void EveryTypeComesBackFromThePreferences()
    {
        DateTime date = new(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);
        _prefs.SetInt("int", -3);
        _prefs.SetFloat("float", 0.1f);
        _prefs.SetString("string", "text");
        _prefs.SetBool("bool", true);
        _prefs.SetDateTime("date", date);
        _prefs.SetLong("long", long.MinValue);
        Assert.Equal((-3, 0.1f, "text", true), (_prefs.GetInt("int", 0), _prefs.GetFloat("float", 0), _prefs.GetString("string", null), _prefs.GetBool("bool", false)));
        // The ticks survive but the kind does not: a UTC date is read back as Unspecified.
        Assert.Equal((date.Ticks, DateTimeKind.Unspecified, long.MinValue), (_prefs.GetDateTime("date", default).Ticks, _prefs.GetDateTime("date", default).Kind, _prefs.GetLong("long", 0)));
        _prefs.SetInt("bool", 2);
        // The key "bool" now holds 2, which reads as false and not as the default true; the
        // default is for missing keys. HasInt is true for a key that holds text.
        Assert.Equal((false, true, true), (_prefs.GetBool("bool", true), _prefs.GetBool("none", true), _prefs.HasInt("string")));
        Assert.Throws<FormatException>(() => _prefs.GetLong("string", 0));
    }

    [Fact]
    public void TheCacheRemembersDefaultsAndSkipsEqualValues()
    {
        StorageCached cached = new(_prefs);
        // The first read keeps its default 5 in the cache, so the second gives 5 and not 7, while
        // nothing reaches the preferences.
        Assert.Equal((5, 5, true, false), (cached.GetInt("a", 5), cached.GetInt("a", 7), cached.Has("a"), _prefs.Has("a")));
        cached.SetFloat("nan", float.NaN);
        _prefs.SetFloat("nan", 1);
        // NaN == NaN is false, so the cache needs an equality that treats them as equal; otherwise
        // this would overwrite the 1.
        cached.SetFloat("nan", float.NaN);
        Assert.Equal(1, _prefs.GetFloat("nan", 0)); // what others changed meanwhile is not noticed
        cached.ClearCacheOfData();
        Assert.Equal((7, 1), (cached.GetInt("a", 7), cached.GetFloat("nan", 0)));
    }

    [Fact]
    public void AValueThatCouldNotBeWrittenIsTriedAgain()
    {
        StorageCached cached = new(new StorageKeysCache(_prefs, new KeysCacheBuilder("", static (_, _) => throw new IOException())));
        // The key builder fails before anything is written. Had the cache kept the 1 anyway, the
        // second call would skip an equal value and not throw.
        Assert.Throws<IOException>(() => cached.SetInt("a", 1));
        Assert.Throws<IOException>(() => cached.SetInt("a", 1));
    }

    [Fact]
    public void ACompositeWritesAllAndReadsTheFirstThatHasAValue()
    {
        // A cache over an empty composite has nothing behind it, so it serves as storage in
        // memory.
        StorageCached memory = new(new StorageComposite([]));
        StorageComposite both = new([_prefs, memory]);
        _prefs.SetString("a", "text");
        memory.SetInt("a", 3);
        // The preferences come first and have "a", though as text, so their 0 wins over the 3 in
        // memory and the default 9.
        Assert.Equal((0, 9), (both.GetInt("a", 9), both.GetInt("b", 9)));
        both.SetInt("b", 4);
        Assert.Equal((4, 4), (_prefs.GetInt("b", 0), memory.GetInt("b", 0)));
    }

    [Fact]
    public void AGuardSkipsWhatItForbids()
    {
        Loader loader = new();
        StorageGuarded guarded = new(_prefs, new GuardOperateDataByLoader(loader));
        _prefs.SetInt("a", 1);
        guarded.SetInt("a", 2);
        // Before loading, the write is dropped and the read gives its default 7, while the
        // preferences keep 1.
        Assert.Equal((7, false, 1), (guarded.GetInt("a", 7), guarded.HasInt("a"), _prefs.GetInt("a", 0)));
        loader.Load();
        guarded.SetInt("a", 2);
        Assert.Equal((2, 2), (guarded.GetInt("a", 7), new StorageGuarded(_prefs, null).GetInt("a", 7)));
    }

    [Fact]
    public void KeysAreBuiltOnce()
    {
        Assert.Equal("a_b", new KeysCacheSymbolReplaced('.', '_').GetKey("a.b"));
        Assert.Equal(("pre a", "a"), (new KeysCacheConcatenated("pre ").GetKey("a"), new KeysCacheConcatenated(null).GetKey("a")));
        // In a format string doubled braces are literal ones, so "{{{0}}}" puts the key in braces.
        // An empty template leaves the key as it is.
        Assert.Equal(("{a}", "a"), (new KeysCacheTemplate("{{{0}}}").GetKey("a"), new KeysCacheTemplate("").GetKey("a")));
        int builds = 0;
        // The counter becomes part of the key, so building it twice would give "a store 2" and the
        // read would miss the value.
        KeysCacheBuilder builder = new("store", (request, store) => $"{request} {store} {++builds}");
        StorageKeysCache mapped = new(_prefs, builder);
        mapped.SetInt("a", 1);
        Assert.Equal((1, true, 1), (mapped.GetInt("a", 0), _prefs.Has("a store 1"), builds));
    }

    private sealed class Loader : ILoaderAsync
    {
        private bool _isLoaded;

        public Task<ResponseLoader> Load()
        {
            _isLoaded = true;
            return Task.FromResult(new ResponseLoader(true, null));
        }

        public bool IsLoaded() => _isLoaded;

        public void Clear() => _isLoaded = false;
    }
}
