namespace Tarnwel;

/// <summary>How the den's claws and its wave of sand throw things into the air.</summary>
static class SaltToss
{
    /// <summary>Returns the seconds that a hop of this height in pixels takes.</summary>
    public static float Flight(float hop) => GroundJolt.FlightTime(hop, GameConfig.I.bosses.saltClawGravity);

    /// <summary>Throws a thing up by this number of pixels; it lands where it was.</summary>
    public static void Hop(Component thing, float hop) => GroundJolt.Bump(thing.Object, hop, Flight(hop));

    /// <summary>Whether a walker can be thrown: in one piece, not held by anything, and not hidden.</summary>
    public static bool Loose(Protagonist walker) => walker.Lives() && walker.IsWhole && !walker.Grabbed && !walker.Concealed;
}
