namespace Tarnwel;

public sealed partial class PolygonPanel : Component;
