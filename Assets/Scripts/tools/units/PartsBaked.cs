namespace Tarnwel;

public static partial class PartsBaked;
