using static Tarnwel.OozeBodyData;

namespace Tarnwel;

// The creature's death: it freezes, salt spreads from its wounds, it turns to stone, cracks, trembles and bursts.
public sealed partial class SaltOozeOut
{
    /// <summary>
    /// Seconds after the ooze's death at which it is frozen stiff, at which salt, stone and cracks begin to spread, and at which
    /// it bursts.
    /// </summary>
    const float DIE_FREEZE = 0.5f, DIE_SALT = 0.6f, DIE_STONE = 1.6f, DIE_CRACK = 2.3f, DIE_BOOM = 3.4f;

    /// <summary>Seconds in which a plate salts over, and in which the whole turns to stone.</summary>
    const float SALT_TIME = 0.5f, STONE_TIME = 0.8f;

    /// <summary>Pixels per second that the salt spreads.</summary>
    const float SALT_SPEED = 40;

    /// <summary>Pixels by which the statue trembles.</summary>
    const float TREMBLE = 1.2f;

    /// <summary>Number of cracks, and of the points in each.</summary>
    const int CRACKS = 12, CRACK_LEN = 46;

    /// <summary>Random seed of the cracks.</summary>
    const int CRACK_SEED = 77;

    /// <summary>The place in the den from which the statue bursts. W turns such a place into one of the world.</summary>
    static readonly Vector2 HEART = new(223, 85);

    /// <summary>Seconds that the salt needs to each plate, and that each crack waits.</summary>
    readonly float[] saltDelay = new float[CELLS], crackDelay = new float[CRACKS];

    /// <summary>The points of each crack, in the den.</summary>
    Vector2[][] cracks;

    /// <summary>World time of the ooze's death; below 0 while it lives.</summary>
    float dieAt = -1;

    /// <summary>Whether the statue has burst.</summary>
    bool gone;

    /// <summary>How many of the death's cues for sounds have passed. The first cue only ends the sound of freezing.</summary>
    int dieHeard;

    bool Killed => dieAt >= 0;

    public void Die()
    {
        if (Killed || !Started) return;
        dieAt = lastHit = WorldTime.Now;
        fogAt = float.NegativeInfinity;
        Sfx.From(this, "salt_ooze_freeze", Voice);
        Vector2[] wounds = Growth(0) > 0 ? [.. SLOTS.Where((_, k) => Growth(k) > 0)] : [AIM];
        for (int i = 0; i < CELLS; i++)
            saltDelay[i] = wounds.Min(wound => Vector2.Distance(wound, OozeCrustKit.SEEDS[i])) / SALT_SPEED;
        PlanCracks(new(CRACK_SEED));
    }

    /// <summary>Restores an ooze that had burst before the party was saved: nothing of it is seen.</summary>
    public void SetDead() => (dieAt, gone, age, sr.Enabled) = (0, true, Math.Max(age, 0), false);

    /// <summary>Plans the cracks. Each starts at a place at random in the body, and wanders down.</summary>
    void PlanCracks(Random rnd)
    {
        cracks = new Vector2[CRACKS][];
        for (int i = 0; i < CRACKS; i++)
        {
            var at = new Vector2(rnd.Vary(188, 258), rnd.Vary(40, 150));
            cracks[i] = new Vector2[CRACK_LEN];
            for (int j = 0; j < CRACK_LEN; j++) cracks[i][j] = at += new Vector2(rnd.Vary(-1.3f, 1.3f), -rnd.Vary(0.3f, 1.4f));
            crackDelay[i] = rnd.Vary(0, 0.5f);
        }
    }

    /// <summary>Lets salt grow over the body, from the wounds outward.</summary>
    /// <param name="sinceDeath">Seconds since the ooze's death.</param>
    void Petrify(float sinceDeath)
    {
        for (int i = 0; i < CELLS; i++) grown[i] = Math.Max(grown[i], Ease.Smooth((sinceDeath - DIE_SALT - saltDelay[i]) / SALT_TIME));
    }

    void DeathSounds(float sinceDeath)
    {
        if (Due(cue: 0, DIE_FREEZE)) Sfx.Cut(this, "salt_ooze_freeze");
        if (Due(cue: 1, DIE_SALT)) Sfx.At("salt_ooze_petrify", Voice);
        if (Due(cue: 2, DIE_CRACK)) Sfx.At("salt_ooze_crack", Voice);

        bool Due(int cue, float at)
        {
            if (dieHeard != cue || sinceDeath < at) return false;
            dieHeard++;
            return true;
        }
    }

    /// <summary>Lets the statue burst.</summary>
    void Boom(float now, float sinceDeath)
    {
        (gone, sr.Enabled) = (true, false);

        // The pieces are cut from the body's pose, which isn't kept up to date while nobody looks.
        PoseBody(now, sinceDeath);
        Sfx.At("salt_ooze_burst", Voice);
        SaltBurst.Play(Statue(), Corner, W(HEART), sr.Order);
    }
}
