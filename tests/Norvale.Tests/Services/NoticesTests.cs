/*
 * Runs the notices command over the packages published from the source folder, for the platform
 * the test runs on, and looks for the names and licences that must be in its text.
 */
using System.Runtime.InteropServices;
using Norvale.Content;
using Norvale.Content.Notices;

namespace Norvale.Tests;

public sealed class NoticesTests
{
    /// <summary>If this fails for a new package, the game cannot be published either.</summary>
    [Fact]
    public void EveryPackageThatIsHandedOnHasItsLicence()
    {
        string notices = NoticesCommand.Write(
            Package.FindPublished(Path.Combine(AssetsFolder.Path, "..", "src"), RuntimeInformation.RuntimeIdentifier), "French: MPL-2.0");
        Assert.All(
            ["Svg.Custom 5", "SQLitePCLRaw.core 2", "Microsoft Public License", "Apache License", "OPEN FONT LICENSE", "Xiph", "Mozilla Public", "FreeType"],
            text => Assert.Contains(text, notices, StringComparison.Ordinal));
        // An analyzer serves only the build and is not handed on with the game.
        Assert.DoesNotContain("BannedApiAnalyzers", notices, StringComparison.Ordinal);
        // A package with this licence and an empty list must stop the command instead of being
        // written down.
        Assert.Throws<InvalidDataException>(static () => NoticesCommand.Write([new Package("New 1.0", "Somebody", "BUSL-1.1", [])], ""));
    }
}
