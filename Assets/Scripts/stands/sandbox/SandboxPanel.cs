namespace Tarnwel;

public sealed partial class SandboxPanel : Component;
