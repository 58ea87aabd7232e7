namespace Tarnwel;

// Facts about robots' drawings that the sheets can't say themselves. Where a new drawing has no value of its own, the old one's
// holds, which callers pass as "code". Names that end in "New" ask for the new drawing also while the old look is chosen.
public static partial class RobotLook
{
    /// <summary>Whether a chassis' wheels stay as they have rolled when the machine stops.</summary>
    public static bool FreezesOnStop(string drawnSheet) => drawnSheet == "chassis_worker_wheels_new";

    /// <summary>Whether the drawings of a tool at work hold the head as well.</summary>
    public static bool WorkHasHead(string workSheet) => workSheet == "body_garden_can_new_work";

    /// <summary>
    /// Returns how many rows of frames at the start of an idle sheet open the body, and shut it when played backward.
    /// </summary>
    public static int IdleBack(string idleSheet) => idleSheet == "body_worker_hammer_new_idle" ? 6 : 0;

    /// <summary>Returns the pixels by which the hips sway and bob in each frame of the walk; null for other machines.</summary>
    public static Vector2[] Hips(string drawnSheet) => drawnSheet == "chassis_garden_legs_new" ? GARDEN_HIPS : null;

    /// <summary>Returns the pixels that one cycle of a chassis' legs, tracks or wheels covers; 0 if it runs at a fixed speed.</summary>
    public static float Stride(string chassisSheet, float code) => Drawn(STRIDES, chassisSheet, code);

    /// <summary>
    /// Returns the frames of a chassis' walk: all but the last, in which it braces itself unless it has another sheet for that.
    /// </summary>
    public static int WalkFrames(string chassisSheet)
    {
        string drawn = Sheet(chassisSheet);
        return Math.Max(1, (Tex.Maybe(drawn)?.Length ?? 0) - (Tex.Maybe(drawn + "_work") == null ? 1 : 0));
    }

    /// <summary>Returns the pixels of walking between two bobs.</summary>
    public static float BobDefault(string chassisSheet, float stride) => Drawn(BOBS, chassisSheet, stride * 0.5f);

    public static float StrideNew(string chassisSheet, float code) => New(STRIDES, chassisSheet, code);
    public static float BobNew(string chassisSheet, float stride) => New(BOBS, chassisSheet, stride * 0.5f);

    /// <summary>Returns how many pixels up a chassis carries a body, or a body its head.</summary>
    public static int MountNew(string sheet, int code) => PairOf(sheet) is { } twin ? MOUNTS.GetValueOrDefault(twin, code) : code;

    /// <summary>Returns how many pixels a body hangs down over its chassis.</summary>
    public static int HangNew(string bodySheet) => PairOf(bodySheet) is { } twin ? HANGS.GetValueOrDefault(twin) : 0;

    /// <summary>Where the new drawing of a head has its lamp and its visor. A head without one keeps the old places.</summary>
    public static Vector2 LampNew(RobotParts.Head head, string bodySheet) => NewFace(head, bodySheet)?.Lamp ?? head.Lamp;
    public static Vector2 VisorNew(RobotParts.Head head, string bodySheet) => NewFace(head, bodySheet)?.Visor ?? head.Visor;

    public static Face FaceOf(RobotParts.Head head, string bodySheet)
    {
        if (IsNew && NewFace(head, bodySheet) is { } face) return face;
        return new() { Visor = head.Visor, Salvo = head.Salvo, Fear = head.Fear, FearW = head.FearW, Lamp = head.Lamp };
    }

    /// <summary>Returns the pixels of a head that glow with fear.</summary>
    public static Vector2[] FearPixels(Face face)
    {
        if (face.FearPix != null) return face.FearPix;
        var stripe = new Vector2[Math.Max(face.FearW, 0)];
        for (int i = 0; i < stripe.Length; i++) stripe[i] = new((int)face.Fear.X + i, (int)face.Fear.Y);
        return stripe;
    }

    /// <summary>A sheet's number from the table if its new drawing is shown; otherwise, or if the table has none, "code".</summary>
    static float Drawn(Dictionary<string, float> table, string sheet, float code) =>
        Sheet(sheet) is { } drawn && drawn != sheet ? table.GetValueOrDefault(drawn, code) : code;

    static float New(Dictionary<string, float> table, string sheet, float code) =>
        PairOf(sheet) is { } twin ? table.GetValueOrDefault(twin, code) : code;

    static Face? NewFace(RobotParts.Head head, string bodySheet) =>
        PairOf(Rig.VisorSheet(head.Sheet, bodySheet)) is { } twin && FACES.TryGetValue(twin, out var face) ? face : null;
}
