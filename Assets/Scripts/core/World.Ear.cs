namespace Tarnwel;

/// <summary>Where the players hear from.</summary>
public partial class World
{
    /// <summary>Each of two machines shows and plays its own seat.</summary>
    [Unbuilt] public static bool NetSolo => false;

    /// <summary>The seat that this machine plays.</summary>
    [Unbuilt] public static int OwnSeat => 0;

    [Unbuilt] public float ListenerX => 0;
    public static float ListenerY => CamLift;
    [Unbuilt] public float EarY(int seat, bool orbit) => 0;
    [Unbuilt] public float SecondEarX(Protagonist h) => 0;
    [Unbuilt] public float EarXOf(int seat) => 0;
    public float OwnEarX => EarXOf(OwnSeat);

    /// <summary>The x of the ear that hears a sound best.</summary>
    public float EarFor(float x, out bool second) => EarFor(x, float.NaN, false, out second, out _);

    [Unbuilt]
    public float EarFor(float x, float y, bool orbit, out bool second, out float earY)
    {
        (second, earY) = (false, 0);
        return 0;
    }

    [Unbuilt] public static bool EarthAway => false;

    /// <summary>Everybody is in space and hears nothing of the ground.</summary>
    [Unbuilt] public static bool GroundMuted => false;
    [Unbuilt] public bool HeroOffStand => false;
}
