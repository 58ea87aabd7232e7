namespace Tarnwel;

/// <summary>The hall under the headquarters where walkers wait for their pilots.</summary>
public sealed partial class SecretHangar : Component
{
    [Unbuilt] public void Init(Hq hq) { }

    [Unbuilt] public SecretGuests Guests => null;

    /// <summary>More than one walker is at home.</summary>
    [Unbuilt] public bool OpenNow => false;

    /// <summary>The seat's pilot has just come home; his walker waits inside.</summary>
    [Unbuilt] public void Welcome(int seat) { }
    [Unbuilt] public bool Holds(WalkerKind kind) => false;
    [Unbuilt] public float SlotX(WalkerKind kind) => 0;
    [Unbuilt] public static bool SeatIn(World w, int seat) => false;

    /// <summary>The facing, −1 or 1, that turns toward the door.</summary>
    [Unbuilt] public static int FaceAt(float x) => -1;

    /// <summary>Another parked walker that the seat's pilot could board from this zone.</summary>
    [Unbuilt]
    public static bool OtherNear(World w, int seat, Rect zone, out WalkerKind kind, out float slotX, out SpriteRenderer picture)
    {
        kind = null;
        slotX = 0;
        picture = null;
        return false;
    }

    /// <summary>A pilot left this walker behind: it drives back to its slot, once nothing holds it any more.</summary>
    [Unbuilt] public static void Abandon(World w, int seat, WalkerKind kind, float x, int face, Func<bool> wait) { }
}
