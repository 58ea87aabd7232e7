namespace Tarnwel;

/// <summary>The old or the new drawings of robots, and what the new ones need to know.</summary>
public static partial class RobotLook
{
    /// <summary>Where things are on a head, in pixels.</summary>
    public partial struct Face
    {
        public Vector2 Visor, Salvo, Fear, Lamp;

        /// <summary>The width of the stripe that glows with fear.</summary>
        public int FearW;

        /// <summary>The stripe's pixels, when it isn't straight.</summary>
        public Vector2[] FearPix;
    }

    /// <summary>The new drawings are on.</summary>
    [Unbuilt] public static bool IsNew => false;
    [Unbuilt] public static void Set(bool wantNew) { }

    /// <summary>The sheet that is drawn for a part.</summary>
    [Unbuilt] public static string Sheet(string sheet) => sheet;
    [Unbuilt] public static bool HasNew(string sheet) => false;
    [Unbuilt] public static bool HasTurn(string chassisSheet) => false;
    [Unbuilt] public static bool HasHips(string chassisSheet) => false;

    /// <summary>The new drawings change something of this machine.</summary>
    [Unbuilt] public static bool Touches(RobotParts.Head head, string chassisSheet, string bodySheet) => false;

    // The new drawings' own value, or else the one given.
    [Unbuilt] public static float Stride(string chassisSheet, float code) => code;
    [Unbuilt] public static int MountNew(string sheet, int code) => code;
    [Unbuilt] public static int HangNew(string bodySheet) => 0;
    [Unbuilt] public static float BobDefault(string chassisSheet, float stride) => 0;
    [Unbuilt] public static Vector2 LampNew(RobotParts.Head head, string bodySheet) => default;
    [Unbuilt] public static Vector2 VisorNew(RobotParts.Head head, string bodySheet) => default;

    [Unbuilt] public static Face FaceOf(RobotParts.Head head, string bodySheet) => default;
    [Unbuilt] public static Vector2[] FearPixels(Face face) => [];
}
