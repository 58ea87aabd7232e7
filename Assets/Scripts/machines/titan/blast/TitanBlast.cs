namespace Tarnwel;

/// <summary>
/// How a titan dies. In its agony the hull pops and sinks; then its core overloads; at the boom it falls into its parts and
/// every creature far around dies. Smoke and a scorch stay for a while.
/// </summary>
[NotSaved("гибель Титана: записанный без прочности Титан начинает её заново")]
public sealed partial class TitanBlast : Component
{
    /// <summary>Seconds of the agony, and of the overload after it.</summary>
    const float AGONY = 2.8f, OVERLOAD = 3.4f;

    /// <summary>Seconds from the start to the boom, and until the scorch has faded.</summary>
    const float BOOM = AGONY + OVERLOAD, END = 16.2f;

    /// <summary>Pixels by which the body sinks.</summary>
    const float SINK = 6;

    /// <summary>Height in pixels of the core while the body still stands upright.</summary>
    const float CORE_Y = 122;

    /// <summary>Second from which the body trembles.</summary>
    const float TREMBLE_FROM = 1.4f;

    /// <summary>Maximum pixels by which the body trembles.</summary>
    const float TREMBLE = 1.4f;

    /// <summary>Pixels within which the boom blows pollen and snow away.</summary>
    const float BLOW_RADIUS = 260;

    // Sorting orders above "order", from the back: the fires on the hull, the holes that beams have left, the beams and the
    // small crosses from which they start, sparks, the boom's cloud with all smoke, and the last discharge.
    const int O_FIRE = 4, O_CRACKS = 5, O_BEAMS = 6, O_BEAM_STARTS = 7, O_SPARKS = 8, O_CLOUD = 9, O_BOLTS = 10;

    [Party] static TitanBlast current;

    World w;
    TitanRig rig;

    /// <summary>What the owner wants to be called at the boom, and at the very end; the latter may be null.</summary>
    Action boom, done;

    /// <summary>t: seconds since the start. x0, baseY: place of the titan's feet.</summary>
    float t, x0, baseY;
    int order;
    bool boomed;

    /// <summary>The last titan's death, until its scorch has faded; null without one.</summary>
    public static TitanBlast Current => current.Alive();

    /// <summary>World x at which the titan stands, or stood, without its tremble.</summary>
    public float X => x0;

    Vector2 Core => new(x0, baseY + CORE_Y - SINK);
    static float Reach => Math.Max(0, GameConfig.I.titan.blastRadius);

    /// <summary>Starts a titan's death. One that is still under way is cut off, without its callbacks.</summary>
    /// <param name="onBoom">Called at the boom, to put the titan's parts in its place.</param>
    /// <param name="onDone">Called when the scorch has faded; may be null.</param>
    public static TitanBlast Begin(World w, TitanRig rig, int order, Action onBoom, Action onDone)
    {
        Current?.Object.Discard();
        var blast = current = new SceneObject("TitanBlast", w.Stage).Add<TitanBlast>();
        (blast.w, blast.rig, blast.order, blast.boom, blast.done) = (w, rig, order, onBoom, onDone);
        (blast.x0, blast.baseY) = (Maths.Round(rig.Object.Position.X), rig.Object.Position.Y);
        rig.StompWanted = false;
        blast.MakeFire();
        blast.MakeDischarge();
        Sfx.At("titan_agony_groan", blast.x0);
        GameTrace.Ev(TitanField.TRACE, $"взрыв: агония в x={Maths.RoundInt(blast.x0)}");
        return blast;
    }

    /// <summary>Whether this titan is dying and hasn't blown up yet.</summary>
    public static bool Holds(TitanRig rig) => Current is { boomed: false } blast && blast.rig == rig;

    protected override void OnFrame()
    {
        if (!w.Lives()) return;
        float dt = Time.Delta;
        t += dt;
        if (boomed) After(dt, t - BOOM);
        else
        {
            if (rig.Lives()) Hold(dt);
            Pops();
            if (t >= AGONY) Overload(dt);
            if (t >= BOOM) Boom();
        }
        FeedFire(dt);
        Discharge(dt);
        if (t < END) return;
        done?.Invoke();
        Object.Discard();
    }

    /// <summary>Lets the body coast to a stop, sink, and tremble and flicker ever more.</summary>
    void Hold(float dt)
    {
        x0 += rig.Drive(0, dt);
        if (dt <= 0) return;
        float progress = t / BOOM, tremble = 0;
        if (t > TREMBLE_FROM) tremble = (Dice.value < 0.5f ? -1 : 1) * Maths.Round(progress * Dice.value * TREMBLE);
        rig.Object.Position = new(Maths.Round(x0) + tremble, baseY - Maths.Round(SINK * Ease.OutCubic(t / AGONY)));
        rig.Flickered = SharedRandom.Chance(Maths.Lerp(0.25f, 0.85f, progress));
    }

    void Boom()
    {
        boomed = true;
        GameTrace.Ev(TitanField.TRACE, $"взрыв: бабах в x={Maths.RoundInt(x0)}");
        int struck = TitanVictims.Strike(w, x0, Reach, TitanVictims.DEADLY, reaches: WreckGuard.Within).Struck;
        if (struck > 0) GameTrace.Ev(TitanField.TRACE, $"взрыв: убито тварей {struck}");
        WreckGuard.Begin(w, x0, Reach);

        if (rig.Lives()) rig.Flickered = false;
        Sfx.At("titan_core_collapse", x0);
        Sfx.At("titan_shockwave", x0);
        MonsterPollen.Blow(new(x0, 0), BLOW_RADIUS, power: 2);
        SnowCore.Blow(new(x0, 0), BLOW_RADIUS, power: 2);
        boom?.Invoke();
        rig = null;
        w.Shake(amp: 10, time: 1.4f, x0, swell: false);
        MakeFireball();
    }
}
