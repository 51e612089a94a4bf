/*
 * Checks the typed values that sit on top of a storage: when they raise their events, when they
 * read the storage again and what they fall back to. Changes from outside are played by calling
 * the storage's merge and external-change methods by hand, with a second storage in memory as the
 * other side of the merge. Events are written to one list, so their order is checked along with
 * their number.
 */
using Kiln;
using Quenmark.DataStorage.Storages;
using Quenmark.DataStorage.Values;
using Quenmark.Serialization;

namespace Quenmark.Tests.DataStorage;

public sealed class ValuesTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly StorageLocalPrefs _storage = new();
    /// <summary>
    /// Nothing lies behind this cache, so it holds just what a test puts in.
    /// </summary>
    private readonly StorageCached _other = new(new StorageComposite([]));
    private readonly List<string> _told = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AMergeIsToldWhenItChangesSomething()
    {
        StorageValueContainerInt value = new(_storage, isMerged: true, "value", 5);
        value.OnChanged += now => _told.Add($"changed {now}");
        value.OnChangedExternally += now => _told.Add($"externally {now}");
        value.SetValue(6);
        _other.SetInt("value", 6);
        // Both sides hold 6, so the merge raises nothing.
        _storage.CallStorageMerged(_other, _storage);
        Assert.Equal(["changed 6"], _told);
        _other.SetInt("value", 7);
        _storage.CallStorageMerged(_other, _storage);
        // The merge to 7 raised both events, the general one first. This call raises the external
        // one alone, though the value is still 7.
        _storage.CallStorageChangedExternally();
        Assert.Equal(["changed 6", "changed 7", "externally 7", "externally 7"], _told);
    }

    [Fact]
    public void ABuiltDefaultIsBuiltAtEveryReadingAndHearsNothingFromOutside()
    {
        int builds = 0;
        StorageValueContainerInt value = new(_storage, isMerged: false, "value", () => ++builds);
        value.OnChangedExternally += _ => _told.Add("externally");
        value.SetValue(9);
        _storage.CallStorageChangedExternally();
        // GetValue runs before builds is read. The default is built once although 9 is stored, and
        // without merging the external change is not passed on.
        Assert.Equal((9, 1, 0), (value.GetValue(), builds, _told.Count));
    }

    [Fact]
    public void AStateLivesInMemoryAndSurvivesBadText()
    {
        LoggedExceptions logged = new();
        _storage.SetString("state", "{broken");
        StorageValueState<Progress> state = new(_storage, "state", new SerializerJsonLib(), logged.Logger, static () => new Progress { Level = 3 });
        // Text that cannot be parsed gives the built default with level 3, is logged once and
        // stays in the storage untouched.
        Assert.Equal((3, "{broken"), (state.GetValue().Level, _storage.GetString("state", null)));
        Assert.StartsWith("Cant parse json for key state ", Assert.Single(logged.Take()));

        state.OnChanged += now => _told.Add($"changed {now.Level}");
        state.OnChangedExternally += now => _told.Add($"externally {now.Level}");
        state.SetValue(new Progress { Level = 4 });
        // Written behind the state's back: it goes on answering 4 from memory until the external
        // change makes it read the text again.
        _storage.SetString("state", "{\"Level\":5}");
        Assert.Equal(4, state.GetValue().Level);
        _storage.CallStorageChangedExternally();
        Assert.Equal(["changed 4", "externally 5"], _told);
    }

    [Fact]
    public void NestedValuesAreMergedWhole()
    {
        DataStorageValueNestedInt<string> values = new(_storage, isMerged: true, "k{0}", defaultValue: 1, ["a", "b"]);
        values.ValueExternallyChanged += () => _told.Add("merged");
        values.SetValue("a", 2);
        values.SetValue("c", 3);
        _other.SetInt("kb", 4);
        _storage.CallStorageMerged(_other, _storage);
        // The other side has no "ka", so "a" falls back to the default 1 instead of keeping 2, yet
        // still counts as present. "c" is not among the listed keys and keeps its 3.
        Assert.Equal((1, 4, 3, true), (values.GetValue("a"), values.GetValue("b"), values.GetValue("c"), values.HasValue("a")));
        // Two keys changed in the merge, but the event comes once for the whole group.
        Assert.Single(_told);
    }

    internal sealed class Progress
    {
        public int Level;
    }
}
