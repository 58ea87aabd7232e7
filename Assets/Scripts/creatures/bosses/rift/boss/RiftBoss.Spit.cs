namespace Tarnwel;

// The boss spits at those who shoot at it. Under a blue sky it can't: it boils instead.
public partial class RiftBoss
{
    /// <summary>How blue the sky must be to blind the boss, from 0 to 1.</summary>
    const float BLUE_FROM = 0.3f;

    /// <summary>Seconds that the eye recoils after a shot, and that it squints.</summary>
    const float KICK_T = 0.55f, SQUINT_T = 0.15f;

    /// <summary>Compared with a common creature: how wide the boss is, and how densely it boils.</summary>
    const float BOIL_WIDTH = 3.5333333f, BOIL_DENSE = 3;

    /// <summary>Who shot at the boss last; null if that was a titan, or is gone.</summary>
    Entity foe;

    /// <summary>Whether a titan shot at the boss last, and still stands.</summary>
    bool foeTitan;

    /// <summary>Whether the boss still has to spit at who shot last, and whether that one is still there to be spat at.</summary>
    bool spitOwed, angry;

    /// <summary>Whether the charge is full; the shot then leaves in the next frame.</summary>
    bool loaded;

    /// <summary>
    /// The charge from 0 to 1, and how far it has flowed: 1 is 30 pixels up the veins, or a spark's whole way into the pupil.
    /// </summary>
    float charge, flow;

    /// <summary>How far oxygen has turned the sky blue, 0 to 1; 0 for a dead boss and in air that nobody can breathe.</summary>
    float blueK;

    /// <summary>Seconds for which the eye still recoils from a shot, and squints.</summary>
    float kickT, squintT;

    /// <summary>Numbers of puffs of steam, of drops and of bubbles, with fractions, that the boiling boss still has to give off.</summary>
    float boilSteam, boilSpit, boilBubble;

    /// <summary>Whether the sky is blue enough to keep the boss from spitting.</summary>
    bool Blue => blueK > BLUE_FROM;
    bool Charging => angry && !loaded && EyeOpen;

    /// <summary>The charge as it is shown, from 0 to 1: little for long, and then much.</summary>
    float ChargeK => Maths.Pow(charge, 2.2f);

    /// <summary>X of who shot at the boss last; the boss's own if nobody is left.</summary>
    float FoeX => foeTitan && TitanField.Living is { } titan ? titan.X : foe.Lives() ? foe.X : X;

    /// <summary>Place to which the boss spits.</summary>
    Vector2 FoeAim
    {
        get
        {
            // Heights in pixels at which a walker and anybody else is hit.
            const float WALKER_CORE = 24, OTHER_CORE = 10;
            if (foeTitan && TitanField.Living is { } titan) return titan.HitCenter;
            if (foe.Lives())
                return foe.Pos + new Vector2(0, foe is Protagonist ? WALKER_CORE : OTHER_CORE);

            // Nobody is left, so the shot goes to the ground in front of the boss.
            return PupilWorld + Mirrored(new(-200, -120));
        }
    }

    /// <summary>Notes who shot at the boss, so that it spits back. Creatures don't count.</summary>
    void Provoke(Entity who)
    {
        if (who.Lives() && who is not Enemy) (foe, spitOwed, foeTitan) = (who, true, false);
    }

    /// <summary>Notes that the titan shot at the boss, so that it spits back at him.</summary>
    void ProvokeTitan() => (foe, spitOwed, foeTitan) = (null, true, true);

    /// <summary>Notes how blue the sky is, and lets the boss's eye crack while the air is breathable.</summary>
    void Sky(World w)
    {
        blueK = w.Breathable && Alive ? w.BlueSkyAt(X) : 0;
        eye.Cracks = w.Breathable;
    }

    /// <summary>
    /// Returns whether there is still somebody to spit at. Forgets a foe that is gone, and under a blue sky also that a shot is owed.
    /// </summary>
    bool Grudge(World w)
    {
        if (Blue) return spitOwed = false;
        if (Cfg.RiftHeroCountsAsFoe) Provoke(w.HeroBodyNear(X));
        if (!spitOwed) return false;
        if (foeTitan) return foeTitan = TitanField.Living != null;
        if (!foe.Lives() || foe is PlayerBody { IsWhole: false } or Robot { Hp: <= 0 }) foe = null;
        return foe != null;
    }

    /// <summary>Charges the next shot while the boss is angry and its eye is open, and fires it once it is full.</summary>
    void LoadSpit(float dt)
    {
        const float QUICKEST = 0.5f;
        if (!EyeOpen || !angry) (charge, loaded, eye.Glow, eye.Pupil) = (0, false, 0, 1);
        else if (loaded) Shoot(FoeAim);
        else
        {
            charge = Maths.Toward(charge, 1, dt / Math.Max(Cfg.riftSpitEvery, QUICKEST));
            float k = ChargeK;
            flow += (1.95f * k + 0.25f) * dt;
            (eye.Glow, eye.Pupil) = (2 * k - 1, 0.75f * k + 0.55f);
            if (charge >= 1) (charge, loaded) = (0, true);
        }
    }

    void Shoot(Vector2 to)
    {
        RiftSpit.Fire(World.I.Stage, PupilWorld, to, Cfg.riftSpitSpeed, Cfg.riftSpitArc);
        Sfx.At("rift_spit", PupilWorld.X);
        (droolT, flashT, squintT, kickT) = (0, FLASH_T, SQUINT_T, KICK_T);
        (spitOwed, loaded, eye.Glow, eye.Pupil) = (false, false, 0.6f, 1.2f);
    }

    void Sounds()
    {
        Sfx.Hold(this, "rift_breath", AimX);
        if (Charging && charge > 0.02f) Sfx.Hold(this, "rift_charge", AimX, 0.7f * ChargeK + 0.3f);
        if (phase == Phase.Rub) Sfx.Hold(this, "rift_rub", AimX);
        if (blueK > 0.01f) Sfx.Hold(this, "rift_boil", AimX, Maths.Clamp01(blueK));
    }

    void Boil(float dt)
    {
        // Far from every view its puffs would only use up those of creatures that somebody sees.
        if (!OxygenBoil.I.Lives() || blueK <= 0.001f || World.ViewDistance(X) >= DRAW_RANGE) return;
        float amount = blueK * BOIL_WIDTH * BOIL_DENSE * dt;
        for (boilSteam += OxygenBoil.STEAM_RATE * amount; boilSteam >= 1; boilSteam--) BoilAt(OxygenBoil.Kind.Steam);
        for (boilSpit += OxygenBoil.SPIT_RATE * blueK * amount; boilSpit >= 1; boilSpit--) BoilAt(OxygenBoil.Kind.Spit);
        for (boilBubble += OxygenBoil.BUBBLE_RATE * amount; boilBubble >= 1; boilBubble--) BoilAt(OxygenBoil.Kind.Bubble);
    }

    void BoilAt(OxygenBoil.Kind kind)
    {
        const int TRIES = 8;
        Vector2 aside = new(3, 0), above = new(0, 3);
        for (int i = 0; i < TRIES; i++)
        {
            var at = Pos + Mirrored(new(Vary(HIT_D0, HIT_D1), Vary(2, HIT_TOP)));
            if (!InsideHit(at) || !InsideHit(at + aside) || !InsideHit(at - aside) || !InsideHit(at + above)) continue;
            OxygenBoil.I.EmitAt(at, kind, Band + L_DUST);
            return;
        }
    }
}
