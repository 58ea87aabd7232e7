namespace Tarnwel;

/// <summary>The particles that all effects share.</summary>
public sealed partial class Motes : Component
{
    public enum Look { Dot, Glow, Puff, Halo, Fire }
}
