namespace Tarnwel;

/// <summary>
/// Teaches that the beam would join two masts: while it is off, faint threads grow from both tips toward each other. When
/// they leave, they fly together in the middle and crumble.
/// </summary>
public partial class BeamHint : Component
{
    /// <summary>Share of a thing's mast that must be out before threads run to it.</summary>
    const float MAST_OUT = 0.9f;

    /// <summary>Visibility, out of 1, up to which the threads aren't drawn.</summary>
    const float HIDDEN = 0.001f;

    int seat;

    /// <summary>shown: how far the threads have faded in. phase: how far the waves in them have run. Both from 0 to 1.</summary>
    float shown, phase;

    /// <summary>The thing to which the threads lead.</summary>
    Entity last;

    /// <summary>True while the threads fly together in the middle and crumble.</summary>
    bool leaving;

    /// <summary>How far the threads' disappearing has come, from 0 to 1.</summary>
    float outU;

    /// <summary>The hero's mast tip and the other thing's beam anchor, as they were when the threads began to disappear.</summary>
    Vector2 leftA, leftB;

    /// <summary>Visibility of the threads at that moment, and their length as a share of the full one.</summary>
    float leftShown, leftBreath;

    static GameConfig.BeamCfg Cfg => GameConfig.I.beam;
    static float Tempo => Math.Max(0.05f, Cfg.hintTempo);

    /// <summary>Visibility, out of 1, that the threads gain or lose per second.</summary>
    public static float FadeSpeed => Tempo * 1.2f;

    public static void Create(SceneObject parent, int seat) =>
        new SceneObject(seat == 0 ? "BeamHint" : $"BeamHint {seat + 1}", parent).Add<BeamHint>().seat = seat;

    protected override void OnLate()
    {
        float dt = Time.Delta;
        var hero = !World.I.Lives() ? null : seat == 0 ? World.I.hero : Seat.Second.Hero;
        var candidate = hero.Lives() && hero.Candidate.Lives() ? hero.Candidate : null;
        bool want = Wanted(hero, candidate);
        phase = Maths.Repeat(phase + dt * Tempo * 0.5f, 1);

        if (want && leaving) ComeBack();
        if (!want && !leaving && shown > 0 && hero.Lives() && last.Lives()) Leave(hero);
        if (leaving) outU = Maths.Toward(outU, 1, dt / Math.Max(0.05f, Cfg.hintOutTime));
        else shown = Maths.Toward(shown, want ? 1 : 0, dt * FadeSpeed);
        if (leaving && outU >= 1) (leaving, shown) = (false, 0);
        if (shown <= 0) last = candidate;

        if (shown <= HIDDEN || !hero.Lives() || !last.Lives()) return;
        if (leaving)
        {
            DrawLeaving();
            return;
        }
        Draw(hero.MastTip, last.BeamAnchor(), shown, phase, Entity.ORDER_OVERLAY);
        DrawLure(hero, last, shown, phase);
    }

    /// <summary>
    /// Whether threads should show. A thing that has just been chosen waits until the threads to the one before are gone.
    /// </summary>
    bool Wanted(Protagonist hero, Entity candidate) =>
        Cfg.hint > 0.5f && candidate != null && hero.Steered && !hero.BeamTarget.Lives() && Trades(candidate) &&
        MastOut(candidate) && (candidate == last || shown <= 0 && !leaving);

    /// <summary>Whether a thing takes or gives energy now. The factory's annex has a mast even when it is paid.</summary>
    static bool Trades(Entity thing) => thing.HasAntenna() && (thing.CanAccept() || thing.CanSupply());

    /// <summary>Whether a thing's mast is out, or it needs none; false for cocoons and satellites, which have an EnergyHint.</summary>
    static bool MastOut(Entity e)
    {
        float length = e.AntennaLen();
        return length > 0.01f ? e.AntennaExtent() >= MAST_OUT * length : e is Rock or Grazer or Weed;
    }

    void ComeBack()
    {
        leaving = false;
        shown *= 1 - outU;
    }

    void Leave(Protagonist hero)
    {
        leaving = true;
        outU = 0;
        (leftA, leftB) = (hero.MastTip, last.BeamAnchor());
        (leftShown, leftBreath) = (shown, Breath);
    }
}
