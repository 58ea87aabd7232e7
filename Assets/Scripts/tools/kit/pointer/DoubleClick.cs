namespace Tarnwel;

public sealed partial class DoubleClick : Component;
