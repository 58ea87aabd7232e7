namespace Tarnwel;

/// <summary>The beacon that orders work on something and calls robots to it. A hero throws it there.</summary>
public sealed partial class Beacon
{
    /// <summary>Whom it calls.</summary>
    public Robot.Role CallJob = Robot.Role.Miner;
    public bool Landed;

    /// <summary>All places are seen from the owner; one that has landed already doesn't fly.</summary>
    [Unbuilt]
    public Beacon(Entity owner, string sheet, Vector2 seat, Vector2 throwFrom, int order, Vector2 pips, Vector2 lamp,
        bool landed) { }

    [Unbuilt] public void Tick(float dt, bool calling, bool alive) { }

    /// <summary>Pips for the grams that it still wants.</summary>
    [Unbuilt] public void DrawNeed(int total, float filled) { }
    [Unbuilt] public void Remove() { }

    [Unbuilt] public static bool InReach(Entity owner, Vector2 seat, Protagonist hero) => false;

    /// <summary>The nearest hero who can throw one there.</summary>
    [Unbuilt] public static Protagonist Thrower(Entity owner, Vector2 seat) => null;
    [Unbuilt] public static Vector2 ThrowFrom(Entity owner, Vector2 seat, Protagonist hero) => default;

    /// <summary>The blinking colour of what is still missing; neighbours don't blink together.</summary>
    [Unbuilt] public static Color NeedTone(float x) => default;

    /// <summary>A row of pips, the first of them filled.</summary>
    [Unbuilt]
    public static void NeedPips(Vector2 center, int total, float filled, float size, float step, int order, float alpha = 1,
        float drift = 0) { }

    /// <summary>The same as a column that grows from its foot; pips below the clip aren't drawn.</summary>
    [Unbuilt]
    public static void NeedColumn(Vector2 bottom, int total, float filled, float size, float step, int order, float clipY) { }
}
