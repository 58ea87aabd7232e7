namespace Tarnwel;

/// <summary>Sparks that run along a crawler's outline.</summary>
public sealed partial class CrawlerAura;
