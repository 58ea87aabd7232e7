namespace Tarnwel;

/// <summary>A pilot out of the walker: climbs out, walks free, climbs into this walker, another one or a machine.</summary>
public partial class AstroEscape : Component
{
    /// <summary>The first player's.</summary>
    [Unbuilt] public static AstroEscape I => null;
    [Unbuilt] public static AstroEscape Of(int seat) => null;

    /// <summary>The first player's pilot died on foot.</summary>
    [Unbuilt] public static bool HeroDead => false;
    [Unbuilt] public static bool SeatDead(int seat) => false;

    /// <summary>He walks free, or to his walker.</summary>
    [Unbuilt] public bool Out => false;

    /// <summary>Where the camera should look.</summary>
    [Unbuilt] public float FocusX => 0;

    /// <summary>The head of the wrecked titan lies still or is gone.</summary>
    [Unbuilt] public bool HeadDown => false;

    /// <summary>The first player's pilot climbs out where the walker stands.</summary>
    [Unbuilt] public static void ExitWalker(World w) { }
    [Unbuilt] public static void ExitInHangar(World w, int seat) { }

    /// <summary>He crosses over to another walker of the hangar.</summary>
    [Unbuilt] public static void ExitToHangar(World w, int seat, WalkerKind kind, float x, SpriteRenderer pic) { }

    /// <summary>His titan is wrecked; he gets out of its head and goes back to his walker.</summary>
    [Unbuilt] public static void Begin(World w, TitanWreckPart head, float walkerX, int walkerFace, int seat) { }
    [Unbuilt] public static void FromTitan(World w, float x, int face) { }

    /// <summary>He has got into the titan.</summary>
    [Unbuilt] public void EnteredTitan() { }

    /// <summary>Puts him at the eye of the fallen head.</summary>
    [Unbuilt] public void Settle() { }
    [Unbuilt] public void CameraArrived() { }

    [Unbuilt] public static AstroSave Capture(int seat) => null;
    [Unbuilt] public static void Resume(World w, AstroSave s, int seat) { }
    [Unbuilt] public static void ResumeAt(World w, float walkerX, int walkerFace, float astroX, int seat, bool hangar) { }
}
