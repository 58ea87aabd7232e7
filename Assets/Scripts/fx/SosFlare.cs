namespace Tarnwel;

/// <summary>The red flare by which a downed player calls the other.</summary>
[NotSaved("фаер горит секунды: пускают новый")]
public sealed partial class SosFlare : Component
{
    public static readonly Color RED = new(1, 0.204f, 0.157f, 1);

    /// <summary>Who fired it, from where, and where it burst.</summary>
    public int Seat;
    public float X;
    public Vector2 BurstAt;

    /// <summary>How brightly it calls now.</summary>
    [Unbuilt] public float EdgeNow => 0;

    [Unbuilt] public static SosFlare Launch(Vector2 from, int seat, int order) => null;

    /// <summary>The brightest that this seat fired.</summary>
    [Unbuilt] public static SosFlare Own(int seat) => null;

    /// <summary>The brightest that the other seat fired.</summary>
    [Unbuilt] public static SosFlare Calling(int seat) => null;
}
