namespace Tarnwel;

/// <summary>The glow around a pod that enters the air.</summary>
public sealed partial class ShuttlePlasma
{
    /// <summary>A white square that fades toward its lower edge.</summary>
    [Unbuilt] public static Sprite FadeSprite() => null;
}
