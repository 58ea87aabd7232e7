namespace Tarnwel;

/// <summary>Where a backpack sits on each frame of its carrier.</summary>
public sealed partial class PackSaddle : Component
{
    /// <summary>From the place of the picture that carries.</summary>
    public readonly record struct Seat(Vector2 At, int Face, Vector2 Body);

    /// <summary>Whose backpack it is.</summary>
    public Mortal Owner;

    /// <summary>Runs when all have moved.</summary>
    public Action Late;

    /// <summary>The picture carries the owner's backpack while it is shown.</summary>
    [Unbuilt] public static void Register(SpriteRenderer body, Mortal owner) { }

    /// <summary>The picture that carries it now.</summary>
    [Unbuilt] public SpriteRenderer Find() => null;

    [Unbuilt]
    public static bool SeatOf(SpriteRenderer r, out Seat seat)
    {
        seat = default;
        return false;
    }

    /// <summary>A painted copy of a frame seats it like the frame itself.</summary>
    [Unbuilt] public static void Alias(Sprite copy, Sprite source) { }

    /// <summary>The order just before a body that carries one.</summary>
    public static int Front(int bodyOrder) => bodyOrder + 10;
}
