namespace Tarnwel;

public sealed partial class FrameCounter : Component;
