namespace Tarnwel;

/// <summary>The hops of walkers and titans that the den's claws or its wave of sand knock aside.</summary>
static class SaltToss
{
    /// <summary>Returns the seconds that a hop of this height in pixels takes.</summary>
    public static float FlightTime(float hop) => GroundJolt.FlightTime(hop, GameConfig.I.bosses.saltClawGravity);

    /// <summary>Shows a thing hopping up by this number of pixels, while the game goes on as if it stayed on the ground.</summary>
    public static void Hop(Component thing, float hop) => GroundJolt.Bump(thing.Object, hop, FlightTime(hop));

    /// <summary>Whether a walker can be thrown: in one piece, not held by anything, and not hidden.</summary>
    public static bool CanThrow(Protagonist walker) => walker.Lives() && walker.IsWhole && !walker.Grabbed && !walker.Concealed;
}
