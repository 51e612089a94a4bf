/*
 * Tests storage in files: one object per file, lines spread over several backup files, and
 * encrypted text. Paths lie under the host's persistent folder, so the tests work with real files.
 * Reopening a container or a set of backups with the same path stands for the next run of the
 * program. Errors go to a logger whose messages are taken and counted.
 */
using Kiln;
using Quenmark.BiAnalytics.Storage;
using Quenmark.DataStorage.Converters;
using Quenmark.DataStorage.Files;
using Quenmark.DataStorage.Storages;
using Quenmark.Serialization;

namespace Quenmark.Tests.DataStorage;

public sealed class FilesTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly LoggedExceptions _logged = new();

    public void Dispose() => _host.Dispose();

    private string MainPath => Path.Combine(_host.PersistentFolder, "data", "file");

    [Fact]
    public void AnObjectIsKeptInItsFile()
    {
        ContainerFileSerializable<ValuesTests.Progress> file = new(MainPath, _logged.Logger, static () => new ValuesTests.Progress { Level = 3 });
        // The default is made in memory, and no file appears until a value is set.
        Assert.Equal((3, false), (file.GetValue()!.Level, File.Exists(MainPath)));
        file.SetValue(new ValuesTests.Progress { Level = 4 });
        Assert.Equal("{\"Level\":4}", File.ReadAllText(MainPath));
        Assert.Equal(4, new ContainerFileSerializable<ValuesTests.Progress>(MainPath, _logged.Logger).GetValue()!.Level);

        File.WriteAllText(MainPath, "{broken");
        // Broken JSON gives a new object and one logged error, and the file keeps its content for
        // inspection.
        Assert.Equal(0, new ContainerFileSerializable<ValuesTests.Progress>(MainPath, _logged.Logger, lazyLoad: false).GetValue()!.Level);
        Assert.Equal(("{broken", 1), (File.ReadAllText(MainPath), _logged.Take().Length));
    }

    [Fact]
    public void LinesAreSpreadOverBackups()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(MainPath)!);
        ContainerFilesBackup backups = Open(count: 3);
        Assert.Empty(backups.GetBackupsSequence());
        Save(backups, "a", "b");
        // Newest first, and the third file does not exist yet.
        Assert.Equal(["b", "a", ""], Read(backups));
        Save(backups, "c", "d");
        // While an empty file is left, a line opens it. With c all three are in use, so d joins
        // it.
        Assert.Equal(["c d", "b", "a"], Read(Open(count: 3))); // also in the next run
        Assert.Equal(["b", "a"], Read(Open(count: 2)));
        // Takes the first line from each file: b and a vanish, d stays behind c. That frees a
        // file, so e gets its own.
        backups.Delete(1);
        Save(backups, "e");
        Assert.Equal(["e", "d", ""], Read(backups));
        // With no backup files, saving does nothing and reports no error.
        Open(count: 0).Save("nowhere");
        Assert.Empty(_logged.Take());
    }

    [Fact]
    public void WhatIsLockedOpensWithItsPasswordOnly()
    {
        EncryptorBase64 encryptor = new("password", _logged.Logger);
        ConverterStorageDataSerializedEncrypted converter = new(new SerializerJsonLib(), encryptor);
        string text = converter.Serialize(new ValuesTests.Progress { Level = 5 })!;
        Assert.Equal((text, 5), (converter.Serialize(new ValuesTests.Progress { Level = 5 }), converter.Parse<ValuesTests.Progress>(text)!.Level));
        // 24 Base64 characters carry at least 16 bytes, so even an empty text encrypts to
        // something; null stays null both ways.
        Assert.Equal((24, null, null), (encryptor.Encrypt("")!.Length, encryptor.Encrypt(null), encryptor.Decrypt(null)));
        Assert.Equal("", new EncryptorBase64("", _logged.Logger).Decrypt(new EncryptorBase64(null, _logged.Logger).Encrypt("")));
        Assert.Null(converter.Parse<ValuesTests.Progress>(""));
        // The error is both logged and thrown. The text has ten characters, so its first and last
        // symbols in the message are the whole of it.
        Assert.Throws<FormatException>(() => encryptor.Decrypt("no Base64!"));
        string[] logged = _logged.Take();
        Assert.Equal((2, "Decrypt exception: str length: 10; first symbols: no Base64!; last symbols: no Base64!; "), (logged.Length, logged[0]));
    }

    private ContainerFilesBackup Open(int count) => new FactoryContainerBackups(
        new ConfigStorageFileBackup(count), new BuilderPathBackup(), new FactoryStorageFileText(new BuilderPathStorageFile(), _logged.Logger), new StorageLocalPrefs())
        .Create(MainPath, "file");

    private void Save(ContainerFilesBackup backups, params string[] lines)
    {
        Array.ForEach(lines, backups.Save);
        _host.Step();
    }

    private static string[] Read(ContainerFilesBackup backups) => [.. backups.GetBackupsSequence().Select(Read)];

    private static string Read(ITextFileStorage file)
    {
        try
        {
            // Only a missing file becomes an empty text; other errors still fail the test.
            return string.Join(' ', file.StreamReadLines(0, 1000, out _));
        }
        catch (FileNotFoundException)
        {
            return "";
        }
    }
}
