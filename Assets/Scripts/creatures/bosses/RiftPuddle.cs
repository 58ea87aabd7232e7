namespace Tarnwel;

/// <summary>The acid that the spit leaves.</summary>
public partial class RiftPuddle : Component;
