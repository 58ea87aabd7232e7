namespace Tarnwel;

/// <summary>The ooze that comes out of the broken den.</summary>
public partial class SaltOozeOut : Component;
