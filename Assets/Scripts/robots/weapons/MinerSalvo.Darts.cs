namespace Tarnwel;

// A dart's life. In a network game all machines agree on the x where it sticks and on when it goes off, not on its
// curve. So the former are drawn from Dice, and what is only seen by Vary.
public partial class MinerSalvo
{
    /// <summary>Maximum number of darts of a miner at a time.</summary>
    const int DARTS = 48;

    /// <summary>The least seconds between two blasts of one miner. Once the target has burst, the rest needn't wait.</summary>
    internal const float BLAST_GAP = 0.07f;

    /// <summary>The least seconds between two sounds of a kind from one miner's darts.</summary>
    const float POP_SOUND_GAP = 0.09f, STICK_SOUND_GAP = 0.06f;

    /// <summary>World time that stands for "never yet".</summary>
    const float LONG_AGO = -10;

    enum State : byte { Free, Flying, Stuck }

    struct Dart
    {
        public State State;

        /// <summary>The three points of the dart's curve, and the direction in which it points.</summary>
        public Vector2 From, Ctrl, To, Dir;

        /// <summary>
        /// T: share of the flight that is over. Flight, Smoke, Fuse: seconds of the whole flight, to the next smoke, and to the
        /// blast.
        /// </summary>
        public float T, Flight, Smoke, Fuse;
        public ITarget Target;

        /// <summary>Colours of the dust and of the clods that fly off the target.</summary>
        public Color Dust;
        public Color[] Clods;
    }

    readonly Dart[] darts = new Dart[DARTS];

    /// <summary>World times of the last blast and of the last sounds.</summary>
    float lastBlast = LONG_AGO, lastPopSound = LONG_AGO, lastStickSound = LONG_AGO;

    /// <summary>Whether a target has burst, by whichever miner's dart, or is gone: the darts that stick then go off at once.</summary>
    static bool Done(ITarget target) => !target.Lives() || target.SalvoDone;

    void Launch(int i)
    {
        int free = Array.FindIndex(darts, static d => d.State == State.Free);
        if (free < 0) return;
        var (to, arc, _) = plan[i];
        to.Y = Math.Max(to.Y, 0.5f);
        var aside = new Vector2(Dice.Range(-1f, 1f), 0);
        float flight = Flight((Middle(pod + aside) - to).Length() + arc);
        var from = Middle(shownPod + aside);
        darts[free] = new()
        {
            State = State.Flying, From = from, To = to, Flight = flight,
            Ctrl = new(Maths.Lerp(from.X, to.X, Vary(0.12f, 0.5f)), Math.Max(from.Y, to.Y) + arc),
            Target = target, Dust = target.SalvoDust, Clods = target.SalvoClods,
        };
        LaunchPuff(from);
    }

    /// <summary>Returns the middle of the pixel in which a point lies.</summary>
    static Vector2 Middle(Vector2 at) => Maths.Floor(at) + new Vector2(0.5f);

    void Fly(float dt)
    {
        foreach (ref var d in darts.AsSpan())
            if (d.State == State.Flying) Travel(ref d, dt);
            else if (d.State == State.Stuck) Smoulder(ref d, dt);
    }

    void Travel(ref Dart d, float dt)
    {
        // Share of the flight over which the dart's direction is measured.
        const float JUST_BEFORE = 0.04f;
        d.T = Math.Min(d.T + dt / d.Flight, 1);
        Vector2 at = Curve(d, d.T), moved = at - Curve(d, Math.Max(d.T - JUST_BEFORE, 0));
        d.Dir = moved.Length() < 0.01f ? -Vector2.UnitY : moved / moved.Length();
        if (d.T >= 1) Stick(ref d);
        else DrawFlying(ref d, at, dt);
    }

    /// <summary>Returns the dart's place at a share of its flight. It starts slowly and gathers speed.</summary>
    static Vector2 Curve(in Dart d, float t)
    {
        float e = t - 0.35f * t * (1 - t);
        return Maths.Bezier(d.From, d.Ctrl, d.To, e);
    }

    void Stick(ref Dart d)
    {
        (d.State, d.To) = (State.Stuck, SnowCore.OnTop(d.To));
        d.Fuse = Math.Max(Cfg.salvoFuse, 0) * About(Maths.Clamp01(Cfg.salvoFuseJitter / 100));
        d.Smoke = Vary(0.05f, WISP_GAP);
        Sound(STICK_SOUND, d.To.X, ref lastStickSound, STICK_SOUND_GAP);
        StickDust(d);
    }

    void Smoulder(ref Dart d, float dt)
    {
        d.Fuse -= dt;
        bool done = Done(d.Target);
        if (d.Fuse <= 0 && !done && WorldTime.Now - lastBlast < BLAST_GAP) d.Fuse = Dice.Range(0.02f, BLAST_GAP);
        if (d.Fuse <= 0 || done) Explode(ref d);
        else DrawStuck(ref d, dt);
    }

    void Explode(ref Dart d)
    {
        (d.State, lastBlast) = (State.Free, WorldTime.Now);
        Blasts++;
        Blast(d.To, d.Dust, d.Clods);
        Sound(POP_SOUND, d.To.X, ref lastPopSound, POP_SOUND_GAP);
        if (!d.Target.Lives() || !d.Target.SalvoBlast(d.To)) return;
        // The blast has burst the target: no more darts leave, and all that stick go off with it.
        planned = launched;
        foreach (ref var other in darts.AsSpan())
            if (other.State == State.Stuck) Explode(ref other);
    }

    static void Sound(string id, float x, ref float last, float gap)
    {
        if (WorldTime.Now - last < gap) return;
        last = WorldTime.Now;
        Sfx.At(id, x);
    }
}
