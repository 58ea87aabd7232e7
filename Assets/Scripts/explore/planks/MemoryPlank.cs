namespace Tarnwel;

/// <summary>
/// A plank that remembers: the beam dissolves it into a backpack, and it buys pets in the lab. Its owner places it and calls
/// <see cref="Step"/> in every frame.
/// </summary>
public sealed partial class MemoryPlank : Component
{
    public enum Fx { None, Fly, Shake }

    /// <summary>Width and height of a plank's picture.</summary>
    public const int PW = 8, PH = 20;

    /// <summary>Seconds of one frame of a plank's effects, and of its breathing.</summary>
    public const float FRAME = 0.04f, BREATH_FRAME = 0.095f;

    /// <summary>Lowest sorting order of the hint, which shows that the beam can take the plank.</summary>
    const int ORDER_HINT = 7600;

    /// <summary>Opacity below which the plank isn't drawn.</summary>
    const float FAINTEST = 0.001f;

    /// <summary>Rate per second at which the hint fades while the plank flies or shakes.</summary>
    const float HINT_DROP = 8;

    /// <summary>Pulses of the hint per second.</summary>
    const float HINT_PACE = 0.5f;

    /// <summary>Pace at which a plank bobs, in radians per second.</summary>
    const float BOB_PACE = 4;

    /// <summary>Pixels above <see cref="ClipBelow"/> in which a clipped plank is seen.</summary>
    static readonly Vector2 MASK_SIZE = new(24, 80);

    /// <summary>Pixels to the side, frame by frame, after a full backpack has sent the plank back.</summary>
    static readonly int[] SHAKE = [1, -1, 1, -1, 1, -1, 1, 0, -1, 0, 1, 0, -1, 0, 0];

    /// <summary>The middle of the plank's lower edge.</summary>
    public Vector2 Bottom;

    /// <summary>Present: the plank stands in its place. Levitate: it bobs. Reachable: it may be offered to a hero.</summary>
    public bool Present, Levitate, Reachable = true;

    /// <summary>Height below which the plank is hidden; NaN for none.</summary>
    public float ClipBelow = float.NaN;

    /// <summary>Pixels within which the plank is offered to a hero.</summary>
    public float Range;
    public float Alpha = 1;

    /// <summary>Seconds by which the plank breathes ahead of others.</summary>
    public float BreathShift;

    Sprite[] frames;
    SpriteRenderer sr;
    SpriteMask mask;
    PixelDots dots;

    /// <summary>Strength of the hint, and progress of its current pulse, both 0 to 1.</summary>
    float hint, hintPhase;

    int hintOrder;

    /// <summary>Whether the hero used his beam in the last frame. Only a beam that has just begun takes the plank.</summary>
    bool beamWas;

    /// <summary>The plank's current effect, and the seconds since it began.</summary>
    Fx fx;
    float fxT;

    /// <summary>Whether the plank has arrived in a backpack.</summary>
    public bool Taken { get; private set; }

    /// <summary>Pixels by which the plank hangs higher than its place while it bobs; below 0 for lower.</summary>
    public int Bob { get; private set; }
    public bool Busy => fx != Fx.None;
    public bool Flying => fx == Fx.Fly;

    /// <summary>Whether the plank is in a backpack, or on its way into one that has made room for it.</summary>
    public bool InPack => Taken || Flying && grain != null;

    public int BreathFrame =>
        frames.Length == 0 ? 0 : (int)(Math.Max(WorldTime.Now + BreathShift, 0) / BREATH_FRAME) % frames.Length;

    bool Shown => !Taken && Present && !Flying && frames.Length > 0;

    /// <param name="molOrder">The sorting order of the plank's pixels while they fly.</param>
    public void Init(SceneObject parent, int order, Material mat, int molOrder)
    {
        Object.SetParent(parent);
        frames = Tex.Frames("chest_plank");
        sr = Object.AddSprite("plank", mat ?? World.UnlitMaterial, order, shown: false);
        mask = new SceneObject("plank mask", Object) { Scale = MASK_SIZE }.Add<SpriteMask>();
        (mask.Sprite, mask.Enabled) = (PixelDots.Pixel(), false);
        (mask.CustomRange, mask.BackOrder, mask.FrontOrder) = (true, order - 1, order);
        dots = new(Object, molOrder, smooth: false);
        hintOrder = Math.Max(molOrder, ORDER_HINT);
    }

    /// <summary>Restores a plank that had been taken before the save.</summary>
    public void MarkTaken()
    {
        (fx, Taken) = (Fx.None, true);
        mols.Clear();
    }

    /// <summary>
    /// If only one player's view is to show what is drawn now, puts the thing on that view's layer, else on its normal one.
    /// </summary>
    public static void ViewLayer(SceneObject thing, int normal) =>
        thing.Layer = World.ScopeViewLayer >= 0 ? World.ScopeViewLayer : normal;

    /// <param name="p">The hero whom the plank serves; null for none.</param>
    public void Step(float dt, Protagonist p)
    {
        p = p.Alive();
        dots.Begin();
        Stand();
        bool ready = Offer(p) && !Busy && p.PackShown && p.pack.MastOut;
        Hint(dt, p, ready);

        bool beam = p != null && p.Ctl.Beam();
        if (beam && !beamWas && ready && Shown && World.I.Lives() && !World.I.MenuHoldsWorld)
        {
            Begin(p, from: null);
            p.SpendBeam();
        }
        beamWas = beam;
        if (Busy) Effect(dt, p);
        dots.End();
    }

    void Stand()
    {
        Bob = Levitate && !Busy ? Maths.RoundInt(Maths.Sin(BOB_PACE * WorldTime.Now)) : 0;
        sr.Enabled = Shown && Alpha > FAINTEST;
        mask.Enabled = sr.Enabled && !float.IsNaN(ClipBelow);
        if (!sr.Enabled) return;

        int aside = fx == Fx.Shake ? SHAKE[Math.Min((int)(fxT / FRAME), SHAKE.Length - 1)] : 0;
        sr.Object.Position = Maths.Round(Bottom.X + aside, Bottom.Y + Bob);
        (sr.Sprite, sr.Color) = (frames[BreathFrame], Color.White.WithAlpha(Alpha));
        sr.Masking = mask.Enabled ? Masking.Inside : Masking.None;
        if (mask.Enabled) mask.Object.Position = new(Bottom.X - MASK_SIZE.X / 2, ClipBelow);
        ViewLayer(sr.Object, SunShafts.CLEAR_LAYER);
        ViewLayer(mask.Object, normal: 0);
    }

    /// <summary>Offers the plank to a hero; returns whether his beam would go to it.</summary>
    bool Offer(Protagonist p)
    {
        if (p == null) return false;
        float dist = Math.Abs(p.X - Bottom.X);
        if (Alpha > FAINTEST && Reachable && p.Machine && !Taken && dist < Range && (Present || Busy))
            Secrets.Offer(this, dist, p.SeatNo);
        return Secrets.Chosen(p.SeatNo) == this && !p.Candidate.Lives();
    }

    void Hint(float dt, Protagonist p, bool ready)
    {
        hint = Maths.Toward(hint, ready ? 1 : 0, dt * (Busy ? HINT_DROP : BeamHint.FadeSpeed));
        hintPhase = Maths.Repeat(hintPhase + dt * HINT_PACE, 1);
        var top = Bottom + new Vector2(0, Bob + PH);
        if (hint > 0 && p != null) BeamHint.Draw(p.MastTip, top, hint * Alpha, hintPhase, hintOrder);
    }
}
