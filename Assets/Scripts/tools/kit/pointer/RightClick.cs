namespace Tarnwel;

public sealed partial class RightClick : Component;
