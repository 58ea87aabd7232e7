namespace Tarnwel;

public sealed partial class DoubleTap : Component;
