namespace Tarnwel;

// What is left of a dead claw. It thrashes under the sand, pokes at the surface with spurts of juice, and keeps coming back while
// the den lives. It is only shown: it strikes nothing and can't be hit.
public sealed partial class SaltClaw
{
    /// <summary>
    /// Agony: just cut off, it drops below the ground. Emerge, Leave: it creeps out of the den and back, under the sand. Seek,
    /// Poke: it moves to the next place, and pokes at the surface there. Gone: it is in the den, and not shown.
    /// </summary>
    public enum Stump { Agony, Emerge, Seek, Poke, Leave, Gone }

    /// <summary>Pixels above the ground (below 0: under it) at which the stump's end is at rest, and at the top of a poke.</summary>
    const float STUMP_Y = -15, SURFACE_Y = -1;

    /// <summary>Seconds in which a fresh stump drops.</summary>
    const float AGONY = 0.35f;

    /// <summary>Seconds for which a poke stays at the surface, and in which the stump falls back.</summary>
    const float POKE_HOLD = 0.09f, POKE_DROP = 0.22f;

    /// <summary>Pixels per second at which the stump leaves and comes.</summary>
    const float STUMP_CRAWL = 85, IDLE_CRAWL = 130;

    /// <summary>Minimum and maximum seconds between two visits.</summary>
    const float IDLE_LO = 5, IDLE_HI = 10;

    /// <summary>Pixels behind the den's front edge between which the stump comes; below 0 for in front of it.</summary>
    const float IDLE_X_LO = -150, IDLE_X_HI = -20;

    /// <summary>A poke's spurts: maximum pixels per second, how far they fan out (1 for some 70° to each side), and drops in all.</summary>
    const float FOUNTAIN_SPEED = 237, FOUNTAIN_SPREAD = 0.3f, FOUNTAIN_DROPS = 64;

    /// <summary>How the stump thrashes: pixels of the swing and of one wave, and waves per second.</summary>
    const float FURY_WAVE = 3.5f, FURY_LEN = 40, FURY_HZ = 3.4f;

    /// <summary>Grains that a poke throws up.</summary>
    const int POKE_GRAINS = 6;

    /// <summary>For each poke: pixels from stumpHome, and seconds to get there and to rise.</summary>
    static readonly float[] POKE_DX = [-18, 16, -7], POKE_SEEK = [0.32f, 0.46f, 0.6f], POKE_RISE = [0.08f, 0.1f, 0.14f];

    /// <summary>The spurts of a poke: seconds after its peak, and the share of its drops.</summary>
    static readonly (float Delay, float Share)[] SPURTS = [(0, 0.5f), (0.08f, 0.3f), (0.17f, 0.2f)];

    Stump stump = Stump.Gone;

    /// <summary>Number of the poke that comes next, or that goes on.</summary>
    int poke;

    /// <summary>
    /// stumpT: seconds that the stump has been in its state. idleT: while it is Gone, seconds until it comes back.
    /// </summary>
    float stumpT, idleT = IDLE_HI;

    /// <summary>Pixels behind the den's front edge from which the stump moves, and around which it pokes.</summary>
    float stumpFrom, stumpHome;

    /// <summary>How far the fresh stump is bent up, and how wildly it thrashes, from 0 to 1.</summary>
    float stumpKick, fury;

    /// <summary>World x of the stump's end.</summary>
    float StumpX => rock.ToWorld(tx);

    /// <summary>Height of the stump's end while it writhes, in pixels.</summary>
    float Writhing => STUMP_Y + 2 * Maths.Sin(11 * stumpT);

    void Enter(Stump next) => (stump, stumpT, stumpFrom, fromTop) = (next, 0, tx, top);

    /// <summary>Turns the claw into a fresh stump.</summary>
    void Cut()
    {
        (stumpKick, poke, fury, stumpHome) = (Maths.Clamp01(top / HEIGHT), 0, 1, tx);
        top = SURFACE_Y;
        Enter(Stump.Agony);
    }

    /// <summary>Lets the stump come back to a place at random, for the last one or two of its pokes.</summary>
    void Wake()
    {
        (idleT, s, blend, stumpKick, fury, top) = (Vary(IDLE_LO, IDLE_HI), 0, 0, 0, 0.7f, STUMP_Y);
        tx = stumpHome = Vary(IDLE_X_LO, IDLE_X_HI);
        poke = SharedRandom.Range(1, POKE_DX.Length);
        Enter(Stump.Emerge);
    }

    void StumpTick(float dt, float now)
    {
        if (stump == Stump.Gone)
        {
            arm.Hide();
            if (rock.Alive && (idleT -= dt) <= 0) Wake();
            return;
        }
        stumpKick = Maths.Toward(stumpKick, 0, dt / 0.4f);
        stumpT += dt;
        bool crawls = stump is Stump.Emerge or Stump.Leave;
        if (crawls) Sfx.Hold(this, "salt_arm_crawl", StumpX);
        MoveStump(dt);
        arm.Draw(new()
        {
            Tx = tx, Top = top, Kick = stumpKick, Dip = arm.Dip, Len = crawls ? s : SaltArm.WHOLE,
            Wave = FURY_WAVE * fury, WaveLen = FURY_LEN, WaveHz = FURY_HZ, Clock = now, Stump = true,
        });
    }

    void MoveStump(float dt)
    {
        switch (stump)
        {
            case Stump.Agony:
                top = Maths.Lerp(SURFACE_Y, STUMP_Y, Ease.Smooth(stumpT / AGONY));
                if (stumpT >= AGONY) Enter(Stump.Seek);
                break;
            case Stump.Emerge:
                float length = arm.Length(tx, top, arm.Dip);
                (s, top) = (Math.Min(s + IDLE_CRAWL * dt, length), Writhing);
                if (s >= length - 0.5f) Enter(Stump.Seek);
                break;
            case Stump.Seek:
                tx = Maths.Lerp(stumpFrom, stumpHome + POKE_DX[poke], Ease.Smooth(stumpT / POKE_SEEK[poke]));
                (top, fury) = (Writhing, 1 - 0.2f * poke);
                if (stumpT >= POKE_SEEK[poke]) Enter(Stump.Poke);
                break;
            case Stump.Poke: Poke(dt, stumpT - POKE_RISE[poke]); break;
            case Stump.Leave:
                (fury, s) = (Math.Max(0.15f, fury - 0.8f * dt), Maths.Toward(s, 0, STUMP_CRAWL * dt));
                if (s <= 0) Enter(Stump.Gone);
                break;
        }
    }

    /// <param name="late">Seconds since the stump reached the surface; below 0 before that.</param>
    void Poke(float dt, float late)
    {
        if (late < 0) top = Maths.Lerp(fromTop, SURFACE_Y, Ease.Smooth(stumpT / POKE_RISE[poke]));
        else top = Maths.Lerp(SURFACE_Y, STUMP_Y, Ease.Smooth((late - POKE_HOLD) / POKE_DROP));
        if (late >= 0 && late - dt < 0) Thump();
        foreach (var (delay, share) in SPURTS)
        {
            if (late < delay || late - dt >= delay) continue;
            float pace = FOUNTAIN_SPEED * (1 - 0.25f * delay / SPURTS[^1].Delay);
            HitFx.Fountain(new(StumpX + Vary(-1.5f, 1.5f), 0.5f), pace, Maths.RoundInt(FOUNTAIN_DROPS * share),
                FOUNTAIN_SPREAD, Band + LAYER_SPRAY);
        }
        if (late < POKE_HOLD + POKE_DROP) return;
        s = arm.Length(tx, top, arm.Dip);
        Enter(++poke < POKE_DX.Length ? Stump.Seek : Stump.Leave);
    }

    void Thump()
    {
        if (B.saltClawStumpShake > 0) World.I.Shake(B.saltClawStumpShake, B.saltClawStumpShakeTime, StumpX, swell: false);
        Sfx.At("salt_stump_poke", StumpX);
        for (int i = 0; i < POKE_GRAINS; i++)
            Grain(StumpX + Vary(-4, 4), new(Vary(-35, 35), Vary(25, 70)), life: Vary(0.4f, 0.8f));
    }
}
