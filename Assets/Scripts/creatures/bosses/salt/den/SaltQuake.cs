namespace Tarnwel;

/// <summary>
/// The quake that follows the death of the den's last claw. It grows for some seconds while salt trickles from the crystals;
/// then the den bursts, and a wave of sand runs out from it.
/// </summary>
/// <param name="tips">The ends of the crystals.</param>
/// <param name="order">Sorting order of their debris.</param>
public sealed partial class SaltQuake(SaltRock rock, List<Vector2> tips, int order)
{
    /// <summary>Sorting order of the sand.</summary>
    const int ORDER_SAND = 7201;

    /// <summary>Splinters that fall off the crystals as the den bursts.</summary>
    const int BURST_DEBRIS = 40;

    /// <summary>Seconds that each shake of the view lasts; it is renewed in every frame.</summary>
    const float HOLD = 0.2f;

    /// <summary>At full strength: splinters per second from the tips, and grains per second that hop off the ground.</summary>
    const float DEBRIS = 90, HOP_SAND = 70;

    /// <summary>Pixels in front of and behind the den's front edge within which the sand hops.</summary>
    const float HOP_BEFORE = 40, HOP_REACH = 160;

    static readonly Vector2 SAND_FALL = new(0, -320), DEBRIS_FALL = new(0, -300);
    static readonly Color32[] PEBBLE = [new(122, 106, 98), new(150, 132, 118)];

    /// <summary>Seconds since the quake and the wave began; NaN before.</summary>
    float quakeT = float.NaN, waveT = float.NaN;

    /// <summary>Numbers of motes, with fractions, that are still to appear.</summary>
    float debrisCarry, hopCarry;

    static GameConfig.BossCfg Cfg => GameConfig.I.bosses;

    public bool Shaking => !float.IsNaN(quakeT) && float.IsNaN(waveT);

    /// <summary>Whether the quake has lasted long enough for the den to burst, and it hasn't burst yet.</summary>
    public bool Ready => Shaking && quakeT >= Cfg.saltQuakeTime;

    public void Begin()
    {
        if (float.IsNaN(quakeT)) quakeT = 0;
    }

    public void Burst()
    {
        waveT = 0;
        Sfx.At("salt_ooze_roar", rock.VoiceX);
        if (Cfg.saltQuakeHit > 0) World.I.Shake(Cfg.saltQuakeHit, Cfg.saltQuakeHitTime, rock.FrontX, swell: false);
        for (int i = 0; i < BURST_DEBRIS; i++) Debris(strength: 1);
    }

    public void Tick(float dt)
    {
        if (Shaking) Build(dt);
        else if (!float.IsNaN(waveT) && waveWas < Reach) Wave(dt);
        quakeT += dt;
        waveT += dt;
    }

    /// <summary>Lets the quake build up: it rumbles and shakes ever harder, and throws up more debris and sand.</summary>
    void Build(float dt)
    {
        float strength = Ease.InQuad(quakeT / Math.Max(Cfg.saltQuakeTime, 0.01f));
        Sfx.Hold(rock, "salt_quake_rumble", rock.VoiceX, Maths.Lerp(0.3f, 1, strength));
        if (strength * Cfg.saltQuakeShake > 0) World.I.Shake(strength * Cfg.saltQuakeShake, HOLD, rock.FrontX, swell: false);
        for (debrisCarry += DEBRIS * strength * dt; debrisCarry >= 1; debrisCarry--) Debris(strength);
        for (hopCarry += HOP_SAND * strength * dt; hopCarry >= 1; hopCarry--)
            Motes.Emit(new(rock.ToWorld(Vary(-HOP_BEFORE, HOP_REACH)), 0.5f),
                new(Vary(-12, 12), (strength + 0.5f) * Vary(25, 60)),
                life: Vary(0.35f, 0.6f), SaltTones.AnySand, size: 1, accel: SAND_FALL, order: ORDER_SAND, floor: 0);
    }

    void Debris(float strength)
    {
        if (tips.Count == 0) return;
        bool pebble = SharedRandom.Chance(0.3f);
        Motes.Emit(SharedRandom.Pick(tips) + new Vector2(Vary(-3, 3), Vary(-6, 0)), new(Vary(-18, 18), strength * Vary(-10, 25)),
            life: Vary(1.6f, 2.4f), SharedRandom.Pick(pebble ? PEBBLE : SaltTones.CHIP),
            size: pebble || SharedRandom.Chance(0.2f) ? 2 : 1, accel: DEBRIS_FALL, twinkle: pebble ? 0 : 9,
            order: order, floor: 0);
    }
}
