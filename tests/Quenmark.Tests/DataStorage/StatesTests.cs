/*
 * Compares the rules of several state storages: over a document, over preferences, and as wrappers
 * that cache, guard or nest another storage. The document is a fake that can be switched off and
 * that notes every change written to it, so skipped writes are visible. The other storages work on
 * the preferences of the headless host, which lets a test read or damage a value behind the
 * storage's back.
 */
using Kiln;
using Quenmark.DataStorage.States;
using Quenmark.DataStorage.Storages;

namespace Quenmark.Tests.DataStorage;

public sealed class StatesTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly LoggedExceptions _logged = new();
    private readonly Document _document = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void StatesInADocument()
    {
        StorageStatesDocumentSerialized<string> states = new(StringComparer.OrdinalIgnoreCase, _document, _logged.Logger);
        _document.IsThere = false;
        // With the document unavailable the write is dropped, reads give the default and the keys
        // are null.
        states.SetState("a", "lost");
        Assert.Equal(("default", false, null), (states.GetState("a", "default"), states.Has("a"), states.KeysOfStates));
        _document.IsThere = true;
        states.SetState("a", "x");
        // Equal to "x" for the comparer that ignores case, so no second change is written.
        states.SetState("a", "X");
        Assert.Equal(["a=\"x\""], _document.Changes);

        _document.Stored["b"] = "{broken";
        _document.Stored["c"] = "";
        // The texts above were put in behind the storage, which sees them only after its cache is
        // cleared.
        states.ClearCacheOfData();
        Assert.Equal(("x", "default", "default"), (states.GetState("a", null), states.GetState("b", "default"), states.GetState("c", "default")));
        Assert.Equal(["a"], states.KeysOfStates);
        // Both unreadable entries are wiped by writing null, which is noted as nothing after the
        // sign. Only the broken one is logged; an empty text is not an error.
        Assert.Equal(["a=\"x\"", "b=", "c="], _document.Changes);
        Assert.Single(_logged.Take());
        Assert.Contains(_host.Log.History, static line => line.Text.StartsWith("Cant deserialize value "));

        StorageStatesDocumentNonSerialized<string> plain = new(null, _document);
        // Without a comparer the repeated value is written again, while the second delete finds
        // nothing and writes nothing.
        plain.SetState("d", "1");
        plain.SetState("d", "1");
        plain.DeleteState("d");
        plain.DeleteState("d");
        Assert.Equal(["d=1", "d=1", "d="], _document.Changes[3..]);
    }

    [Fact]
    public void StatesInThePreferences()
    {
        StorageStatesLocalPrefs<List<int>> states = new(_logged.Logger);
        states.SetState("a", [1, 2]);
        Assert.Equal([1, 2], states.GetState("a", []));
        _host.Preferences.SetText("a", "{broken");
        // Unlike the document storage, this one leaves the broken text in place, so the key still
        // exists.
        Assert.Equal((0, true, 1), (states.GetState("a", []).Count, states.Has("a"), _logged.Take().Length));
        states.DeleteState("a");
        Assert.False(states.Has("a"));
        Assert.Equal("Player prefs cant provide all keys", Assert.Throws<NotSupportedException>(() => states.KeysOfStates).Message);
    }

    [Fact]
    public void WrappersAddTheirOwnRule()
    {
        Factory factory = new(_logged);
        StorageStatesCached<int> cached = new(factory.CreateStateContainer());
        // The first default is cached: asking again with 7 still gives 5, although the key is not
        // stored.
        Assert.Equal((5, 5, false), (cached.GetState("k", 5), cached.GetState("k", 7), cached.Has("k")));

        Closed closed = new();
        StorageStatesSingle<int> single = new(factory, closed);
        _host.Preferences.SetText("s", "1");
        single.SetState("s", 2);
        // A closed guard drops the write and turns reads into defaults. The keys are null because
        // the guard is asked first; the preferences would throw.
        Assert.Equal((9, false, null, "1"), (single.GetState("s", 9), single.Has("s"), single.KeysOfStates, _host.Preferences.GetText("s")));
        single.DeleteState("s"); // nobody asks the guard
        Assert.False(_host.Preferences.Has("s"));

        StorageStatesNested<int> nested = new(factory);
        // True even for a key nobody has used, as an inner storage is made when asked for.
        Assert.True(nested.Has("new"));
        IStorageStates<int> first = nested.GetState("new", null!);
        nested.DeleteState("new");
        // Deleting forgets the inner storage, so the next request makes another one.
        Assert.NotSame(first, nested.GetState("new", null!));
        Assert.Throws<NotSupportedException>(() => nested.SetState("new", first));
    }

    private sealed class Document : IStrategyStatesDocument<string>
    {
        public bool IsThere { get; set; }

        public Dictionary<string, string?> Stored { get; } = [];

        public List<string> Changes { get; } = [];

        public bool CanOperate() => IsThere;

        public void AddChangeToDocument(string key, string? state)
        {
            Changes.Add($"{key}={state}");
            Stored[key] = state;
        }

        /// <summary>
        /// Hands out a copy, so changes the storage makes to its loaded states do not reach the
        /// stored ones.
        /// </summary>
        public IDictionary<string, string?> LoadStates() => new Dictionary<string, string?>(Stored);
    }

    private sealed class Factory(LoggedExceptions logged) : IFactoryStorageStates<int>
    {
        public IStorageStates<int> CreateStateContainer() => new StorageStatesLocalPrefs<int>(logged.Logger);
    }

    private sealed class Closed : IGuardOperateData
    {
        public bool CanOperateRead() => false;

        public bool CanOperateWrite() => false;
    }
}
