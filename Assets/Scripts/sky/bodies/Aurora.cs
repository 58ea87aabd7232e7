namespace Tarnwel;

/// <summary>The northern lights, which hold creatures in awe.</summary>
public sealed partial class Aurora : Component;
