namespace Tarnwel;

public static partial class ScaleSheet;
