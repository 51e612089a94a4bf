/*
 * Checks text encryption and the digest helpers against fixed results, so a change of algorithm,
 * encoding or letter case shows at once.
 */
using Encrypting.Runtime;
using QuenMark.Utils.Helpers;

namespace Quenmark.Tests.Utils;

public sealed class HashingTests
{
    [Theory]
    [InlineData("", "", "AlaiP6a+IDOr5wdRKJXGSQ==")] // from openssl, as those who unlock it use it
    [InlineData("", null, "AlaiP6a+IDOr5wdRKJXGSQ==")]
    [InlineData("device ids: äöü", "phrase", "+3exwAo1BVWZ4uvQyv+j6hHOkU7VpEOVE79rdHXfxNw=")]
    [InlineData(null, "phrase", null)]
    public void OthersCanUnlockTheText(string? text, string? password, string? expected) =>
        Assert.Equal(expected, DataEncrypt.Encrypt(text, password));

    [Fact]
    public void DigestsNameTexts()
    {
        // The Cyrillic text makes the result depend on the character encoding. GetMD5 writes its
        // digest in capitals, SaltMd5Sum in small letters.
        Assert.Equal("EF7D8869BC1AD79ECDDFEB2F3287C870", Md5Helper.GetMD5("Слово"));
        Assert.Equal("b88c29ac795a039545f52994361432f1", Md5Helper.SaltMd5Sum("Слово"));
        Assert.Equal("Слово", Md5Helper.FromBase64(Md5Helper.ToBase64("Слово")));
        Assert.Throws<FormatException>(() => Md5Helper.FromBase64("Слово"));
    }
}
