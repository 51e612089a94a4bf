/*
 * Sets the consent status on a worker thread and then on the test's own, and checks that nothing
 * is reported before the next frame. Both reports then carry the later status, obtained.
 */
using Kiln;
using Norvale.Services.Consent;
using Quenmark.ConsentPolicy.Core.Types;

namespace Norvale.Tests.Services.Analytics;

public sealed class ConsentEventsTests
{
    [Fact]
    public void AChangeOnAnotherThreadIsReportedInTheNextFrame()
    {
        HeadlessHost host = new();
        ConsentManager consent = new();
        host.StepUntil(consent.Setup());
        using Reports reports = new(host);
        Task.Run(() => consent.ConsentStatus = TypeConsentStatus.Required).Wait();
        Assert.Empty(reports.Take());
        consent.ConsentStatus = TypeConsentStatus.Obtained;
        host.Step();
        Assert.Equal(["nv_gdpr_consent obtained", "nv_gdpr_consent obtained"], reports.Take()); // what holds now, not what held then
    }
}
