namespace Tarnwel;

/// <summary>Dust where something scrapes the ground.</summary>
public sealed partial class ScrapeDust : Component;
