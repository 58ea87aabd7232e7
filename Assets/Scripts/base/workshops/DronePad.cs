namespace Tarnwel;

/// <summary>
/// A landing pad on a workshop, from which the heavy drone takes its part away. Two legs rise to meet the drone and hold its
/// feet while its ropes go down: the hive's legs by clamps, the centrifuge's by themselves.
/// </summary>
public sealed partial class DronePad
{
    /// <summary>
    /// Pictures of legs that hold the drone by themselves, without clamps: as they rise, and as they snap shut.
    /// </summary>
    public sealed class Traps
    {
        public Sprite[] RiseL, RiseR, SnapL, SnapR;

        /// <summary>X of the left and the right leg, from the pad's middle.</summary>
        public float LX, RX;
    }

    /// <summary>Pixels from the pad's middle to each leg of the hive, whose picture has their sockets there.</summary>
    internal const float LEG_X = 61;

    /// <summary>Height in pixels of a leg that is up, and of one that is down, as the art tool's PadLegs paints them.</summary>
    const float LEG_H = 30, LEG_LOW = 4;

    /// <summary>Pixels from a leg to each of its clamps.</summary>
    const float CLAMP_DX = 6;

    /// <summary>Seconds in which the legs rise, and in which the clamps shut.</summary>
    const float LEG_TIME = 1.6f, CLAMP_TIME = 0.6f;

    /// <summary>Change per frame below which the legs count as still.</summary>
    const float STILL = 0.0001f;

    /// <summary>Each clamp's name, such as "li" for left inner, its leg (−1 is the left one), and its side of that leg.</summary>
    static readonly (string Name, int Leg, int Side)[] CLAMPS =
        [("clamp_li", -1, 1), ("clamp_lo", -1, -1), ("clamp_ri", 1, -1), ("clamp_ro", 1, 1)];

    readonly SceneObject host;

    /// <summary>X of the pad's middle, and height of the legs' feet, in the workshop's own coordinates.</summary>
    readonly float cx, socket;

    /// <summary>Sorting orders of legs and clamps that hold nothing.</summary>
    readonly int legRest, clampRest;
    readonly Traps legs;
    readonly (SpriteRenderer Picture, Sprite[] Frames)[] clamps;

    /// <summary>How far the legs are up, from 0 to 1, and how far they should be.</summary>
    public float LegT, LegWant;

    /// <summary>
    /// How far the clamps are shut, 0 to 1, and how far they should be. Where there are none, the legs themselves snap shut.
    /// </summary>
    public float ClampT, ClampWant;

    /// <summary>LegT in the previous frame, and the ClampWant for which the clamps last made a sound.</summary>
    float legWas, clampSnd;

    /// <param name="traps">Legs that hold the drone without clamps; null for the hive's legs, which have clamps.</param>
    public DronePad(SceneObject host, float centerX, float socketY, int legOrder, int clampOrder, Traps traps = null)
    {
        (this.host, cx, socket, legRest, clampRest) = (host, centerX, socketY, legOrder, clampOrder);
        legs = traps ?? new() { RiseL = Tex.Frames("hive_leg_l"), RiseR = Tex.Frames("hive_leg_r"), LX = -LEG_X, RX = LEG_X };
        LegL = host.AddSprite("leg_l", World.LitMaterial, legOrder, at: new(LegLX, LegY));
        LegR = host.AddSprite("leg_r", World.LitMaterial, legOrder, at: new(LegRX, LegY));
        clamps = traps != null ? [] : Array.ConvertAll(CLAMPS, clamp =>
            (host.AddSprite(clamp.Name, World.LitMaterial, clampOrder), Tex.Frames("hive_" + clamp.Name)));
        Draw();
    }

    public SpriteRenderer LegL { get; }
    public SpriteRenderer LegR { get; }
    public bool LegsMoving { get; private set; }

    /// <summary>Index of the picture that shows how far the legs are up.</summary>
    public int LegFrame => Frame(LegT, legs.RiseL.Length);

    /// <summary>Places of the legs, in the workshop's own coordinates.</summary>
    public float LegLX => cx + legs.LX;
    public float LegRX => cx + legs.RX;
    public float LegY => socket + 1;

    /// <summary>Height at which the drone stands, in the workshop's own coordinates.</summary>
    public float Top => socket + LEG_H;

    /// <summary>Height of the legs' upper ends now, in the workshop's own coordinates.</summary>
    public float PadTop =>
        Maths.Round(socket + Maths.Lerp(LEG_LOW, LEG_H, Ease.Smooth(LegFrame / Math.Max(legs.RiseL.Length - 1f, 1))));

    public void Tick(float dt)
    {
        StepPickup(dt);
        float x = host.Position.X + cx;
        LegT = Maths.Toward(LegT, LegWant, dt / LEG_TIME);
        if (dt > 0)
        {
            bool moving = Math.Abs(LegT - legWas) > STILL;
            if (moving && !LegsMoving) Sfx.At("hive_legs", x);
            (LegsMoving, legWas) = (moving, LegT);
        }
        if (ClampWant != clampSnd) Sfx.At(ClampWant > 0.5f ? "hive_clamp" : "hive_clamp_off", x);
        clampSnd = ClampWant;
        ClampT = Maths.Toward(ClampT, ClampWant, dt / CLAMP_TIME);
        Draw();
    }

    static int Frame(float share, int frames) => Math.Clamp(Maths.RoundInt((frames - 1) * share), 0, Math.Max(frames - 1, 0));

    static void Show(SpriteRenderer picture, Sprite[] frames, float share, int order)
    {
        if (frames.Length > 0) (picture.Sprite, picture.Order) = (frames[Frame(share, frames.Length)], order);
    }

    void Draw()
    {
        bool holding = ClampT > 0, snapped = holding && legs.SnapL != null;
        Show(LegL, snapped ? legs.SnapL : legs.RiseL, snapped ? ClampT : LegT, snapped ? clampHold : legRest);
        Show(LegR, snapped ? legs.SnapR : legs.RiseR, snapped ? ClampT : LegT, snapped ? clampHold : legRest);
        for (int i = 0; i < clamps.Length; i++)
        {
            Show(clamps[i].Picture, clamps[i].Frames, ClampT, holding ? clampHold : clampRest);
            clamps[i].Picture.Object.LocalPosition =
                new((CLAMPS[i].Leg < 0 ? LegLX : LegRX) + CLAMPS[i].Side * CLAMP_DX, PadTop - 1);
        }
    }
}
