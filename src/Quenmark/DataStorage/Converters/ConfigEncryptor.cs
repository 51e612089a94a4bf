namespace Quenmark.DataStorage.Converters;

/// <summary>Where a game keeps the password for its <see cref="EncryptorBase64"/>. It ships none.</summary>
public sealed record ConfigEncryptor(string Password = "");
