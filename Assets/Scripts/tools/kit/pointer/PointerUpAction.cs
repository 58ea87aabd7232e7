namespace Tarnwel;

public sealed partial class PointerUpAction : Component;
