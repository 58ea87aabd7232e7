namespace Tarnwel;

/// <summary>
/// A landing pad on a workshop, from which the heavy drone takes its part away. Legs lift the part, clamps hold the
/// drone while its ropes go down.
/// </summary>
public sealed partial class DronePad
{
    /// <summary>The part that is carried.</summary>
    public sealed partial class Cargo
    {
        public SpriteRenderer R;
        public Color32[] Px;
        public int W, H;

        /// <summary>Half its width, for the ropes.</summary>
        public float Half;

        /// <summary>What the object is called once it is delivered.</summary>
        public string Name;
    }

    /// <summary>Legs that snap shut by themselves, in place of clamps.</summary>
    public sealed partial class Traps
    {
        public Sprite[] RiseL, RiseR, SnapL, SnapR;
        public float LX, RX;
    }

    [Unbuilt]
    public DronePad(SceneObject host, float centerX, float socketY, int legOrder, int clampOrder, Traps traps = null) { }

    /// <summary>Written by the workshop: 1 lifts the part on the legs.</summary>
    public float LegWant;
    [Unbuilt] public float LegT { get; private set; }
    [Unbuilt] public float ClampT { get; private set; }
    [Unbuilt] public bool LegsMoving { get; private set; }

    [Unbuilt] public HeavyDrone Drone => null;
    [Unbuilt] public bool Busy => false;

    /// <summary>The part has left the workshop.</summary>
    [Unbuilt] public bool Lifted => false;

    /// <summary>Called when the part is well away, and when the drone is done.</summary>
    public Action Away;
    public Action<HeavyDrone> Done;

    /// <summary>Half and top tell the drone how large the workshop is.</summary>
    [Unbuilt]
    public bool Start(HeavyDrone d, float x, Cargo c, float dropAt, float half, float top, int cargoLayer, int groundLayer,
        int clampLayer, float dropY, Action<SpriteRenderer> delivered) => false;

    [Unbuilt] public void Tick(float dt) { }

    [Unbuilt] public int LegFrame => 0;
    [Unbuilt] public float LegLX => 0;
    [Unbuilt] public float LegRX => 0;
    [Unbuilt] public float LegY => 0;
    [Unbuilt] public float Top => 0;
    [Unbuilt] public float PadTop => 0;
    [Unbuilt] public SpriteRenderer LegL => null;
    [Unbuilt] public SpriteRenderer LegR => null;
}
