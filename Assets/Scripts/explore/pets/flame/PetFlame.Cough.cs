namespace Tarnwel;

// While the pet cools, it coughs little clouds, and between them a wisp trails from its mouth.
public sealed partial class PetFlame
{
    /// <summary>
    /// A puff of smoke. Life counts down from Max seconds. Rise and Jit are accelerations, Amt is how dense the puff is.
    /// </summary>
    record struct Puff(Vector2 At, Vector2 Speed, float Life, float Max, float Size, float Drag, float Rise, float Jit,
        float Amt);

    /// <summary>Maximum number of puffs at a time, and puffs of a cough.</summary>
    const int SMK_CAP = 64, COUGH_PUFFS = 5;

    /// <summary>Seconds from one cough to the next, at least and at most.</summary>
    const float COUGH_GAP_MIN = 0.42f, COUGH_GAP_MAX = 0.68f;

    /// <summary>Pixels per second of a cough's puff: away from the mouth, upwards, and at most across.</summary>
    const float COUGH_FWD_MIN = 18, COUGH_FWD_MAX = 40, COUGH_UP_MIN = 3, COUGH_UP_MAX = 12, COUGH_SPREAD = 8;

    /// <summary>Maximum pixels in front of the mouth at which a cough's puff begins.</summary>
    const float COUGH_OUT = 1.5f;

    /// <summary>Seconds that a cough's puff lasts, and its size in pixels, from which its radius grows.</summary>
    const float COUGH_LIFE_MIN = 1.4f, COUGH_LIFE_MAX = 2.2f, COUGH_SIZE_MIN = 1.8f, COUGH_SIZE_MAX = 2.6f;

    /// <summary>Rate per second at which a cough's puff slows; its upward pull and its jitter in pixels per second squared.</summary>
    const float COUGH_DRAG = 2.4f, COUGH_RISE = 34, COUGH_JIT = 10;

    /// <summary>The pet stops coughing this many seconds before it has cooled.</summary>
    const float COUGH_TAIL = 0.15f;

    /// <summary>Density of the smoke when the pet has nearly cooled, as a share of that right after the flame.</summary>
    const float COUGH_WEAK = 0.5f;

    /// <summary>
    /// The wisp. EVERY: seconds between two puffs. LIFE: seconds of a puff. SIZE: its size in pixels. AMT: its strength compared
    /// to a cough's.
    /// </summary>
    const float WISP_EVERY = 0.12f, WISP_LIFE = 1.1f, WISP_SIZE = 1.3f, WISP_AMT = 0.55f;

    /// <summary>Pixels per second of a puff of the wisp: away from the mouth, at most to either side, and upwards.</summary>
    const float WISP_FWD = 3, WISP_SPREAD = 1.5f, WISP_UP = 8;

    /// <summary>Upward pull, drag and jitter of the wisp, in the units of a cough's.</summary>
    const float WISP_RISE = 14, WISP_DRAG = 1.2f, WISP_JIT = 5;

    /// <summary>The mouth in each picture: its x and y from the foot, and the degrees below level at which it points.</summary>
    readonly Dictionary<Sprite, Vector3> mouth = [];
    readonly Puff[] puffs = new Puff[SMK_CAP];
    int puffN;

    /// <summary>Seconds until the next cough, and the wisp's next puff.</summary>
    float coughT, wispT;

    /// <summary>Notes where the mouth is in each picture, and makes the picture of the smoke.</summary>
    void MakeCough()
    {
        foreach (var (sheet, rows) in PetFlameData.MOUTH) AddFrames(mouth, sheet, (_, i) => rows[Math.Min(i, rows.Length - 1)]);
        MakeSmoke();
    }

    /// <summary>Called in every frame: lets the pet cough while it cools, and moves and draws the smoke that is left.</summary>
    void Cough(float dt, bool seen)
    {
        if (seen && cool > COUGH_TAIL && FindFrame(mouth, out var row))
        {
            var (at, dir) = Mouth(Drawn, row);
            float amount = Maths.Lerp(COUGH_WEAK, 1, cool / Math.Max(Cfg.flameCooldown, 0.01f));
            if ((coughT -= dt) <= 0) CoughOnce(at, dir, amount);
            if ((wispT -= dt) <= 0) Wisp(at, dir, amount);
        }
        // The pet is unseen while it goes through a door, and its smoke doesn't come along.
        if (!seen) puffN = 0;
        smkClock += dt;
        MovePuffs(dt);
        smkSr.Enabled = seen && puffN > 0;
        if (smkSr.Enabled) DrawSmoke();
    }

    void CoughOnce(Vector2 at, Vector2 dir, float amount)
    {
        coughT = Vary(COUGH_GAP_MIN, COUGH_GAP_MAX);
        for (int i = 0; i < COUGH_PUFFS; i++)
        {
            var speed = dir * Vary(COUGH_FWD_MIN, COUGH_FWD_MAX) + new Vector2(-dir.Y, dir.X) * Vary(-COUGH_SPREAD, COUGH_SPREAD);
            speed.Y += Vary(COUGH_UP_MIN, COUGH_UP_MAX);
            float life = Vary(COUGH_LIFE_MIN, COUGH_LIFE_MAX), size = Vary(COUGH_SIZE_MIN, COUGH_SIZE_MAX);
            AddPuff(new(at + dir * Vary(0, COUGH_OUT), speed, life, life, size, COUGH_DRAG, COUGH_RISE, COUGH_JIT, amount));
        }
    }

    void Wisp(Vector2 at, Vector2 dir, float amount)
    {
        wispT = WISP_EVERY;
        var speed = new Vector2(dir.X * WISP_FWD + Vary(-WISP_SPREAD, WISP_SPREAD), WISP_UP);
        AddPuff(new(at, speed, WISP_LIFE, WISP_LIFE, WISP_SIZE, WISP_DRAG, WISP_RISE, WISP_JIT, amount * WISP_AMT));
    }

    void AddPuff(Puff puff)
    {
        if (puffN < SMK_CAP) puffs[puffN++] = puff;
    }

    void MovePuffs(float dt)
    {
        for (int i = puffN - 1; i >= 0; i--)
        {
            ref var p = ref puffs[i];
            p.Speed = (p.Speed + new Vector2(Vary(-p.Jit, p.Jit), p.Rise) * dt) * Math.Max(1 - p.Drag * dt, 0);
            p.At += p.Speed * dt;
            if ((p.Life -= dt) <= 0) p = puffs[--puffN];
        }
    }
}
