namespace Tarnwel;

// How a unit bobs, and what its jets do to the ground. Parameters: "unit" is the sheet of its head, "body" that of its body.
public static partial class UnitFit
{
    const string HOVER = "hover";

    /// <summary>Usual height in pixels to which a hovering body rises, and of the heat haze below it.</summary>
    const float BOB_HEIGHT = 1, HAZE_HEIGHT = 6;

    /// <summary>Usual opacity of the jets' flame, in percent.</summary>
    const float FLAME_PERCENT = 100;

    static bool Hovers(RobotParts.Part chassis) => chassis.Gait == HOVER;

    /// <summary>
    /// Returns the pixels of walking between two bobs of the body, or those by which a hovering body rises; 0 if it stays level.
    /// </summary>
    public static float BobOf(string unit, RobotParts.Part chassis, string body)
    {
        float stride = RobotLook.Stride(chassis.Sheet, chassis.Stride);
        if (stride > 0) return FitY(unit, "bob", chassis, body, RobotLook.BobDefault(chassis.Sheet, stride));
        return Hovers(chassis) ? FitY(unit, "bob", chassis, body, BOB_HEIGHT) : 0;
    }

    /// <summary>Returns the height in pixels of the shimmering air under a hovering chassis; HAZE_HEIGHT for any other.</summary>
    public static float HazeOf(string unit, RobotParts.Part chassis, string body) =>
        Hovers(chassis) ? FitY(unit, "haze", chassis, body, HAZE_HEIGHT) : HAZE_HEIGHT;

    /// <summary>Returns half the width in pixels of that air; −1 if the chassis doesn't hover.</summary>
    public static float HazeHalfOf(string unit, RobotParts.Part chassis, string body) =>
        Hovers(chassis) ? FitY(unit, "hazew", chassis, body, HazeHalfDefault(RobotLook.Sheet(chassis.Sheet))) : -1;

    /// <summary>Returns the pixels by which a hovering chassis's dust and shimmering air are ahead of its middle.</summary>
    public static float DustXOf(string unit, RobotParts.Part chassis, string body) =>
        Hovers(chassis) ? FitY(unit, "dustx", chassis, body, 0) : 0;

    /// <summary>
    /// Returns the pixels from the middle of the dust to the near edge of each of its two clouds; −1 if the chassis doesn't hover.
    /// </summary>
    public static float DustOf(string unit, RobotParts.Part chassis, string body) =>
        Hovers(chassis) ? FitY(unit, "dust", chassis, body, DustDefault(RobotLook.Sheet(chassis.Sheet))) : -1;

    /// <summary>Returns the opacity of the jets' flame, 0 to 1; 1 for a chassis without one, and for the old drawings.</summary>
    public static float FlameAlphaOf(string unit, RobotParts.Part chassis, string body)
    {
        if (!RobotLook.IsNew || !HasFlameNew(chassis.Sheet)) return 1;
        return Maths.Clamp01(FitY(unit, "flamealpha", chassis, body, FLAME_PERCENT) / FLAME_PERCENT);
    }

    static float HazeHalfDefault(string drawn) => Tex.Maybe(drawn) is [var first, ..] ? Rig.HazeHalfDefault(Wide(first)) : 0;
    static float DustDefault(string drawn) => Tex.Maybe(drawn) is [var first, ..] ? Rig.DustEdge(Wide(first)) : 0;

    /// <summary>Returns a single number that the designer has set: it is kept as the y of a joint.</summary>
    /// <param name="code">The number that the code gives to units for which the designer has set none.</param>
    static float FitY(string unit, string slot, RobotParts.Part chassis, string body, float code) =>
        Fit(unit, slot, chassis.Sheet, body, new(0, code)).Y;
}
