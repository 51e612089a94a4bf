/*
 * Holds the lookup address and the time limit in milliseconds, unchangeable after construction.
 */
namespace Quenmark.Location;

public sealed record ConfigUserGeoRequest(string URLToLookupGeo, int TimeoutRequestMs) : IConfigUserGeoRequest;
