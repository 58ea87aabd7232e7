namespace Tarnwel;

/// <summary>Stretches of the map that are darker than the sky, like forests and wrecks.</summary>
public static class Gloom;
