namespace Tarnwel;

/// <summary>One drop that falls from the leaves or creeps down the dome's glass.</summary>
public sealed partial class Droplets : Component;
