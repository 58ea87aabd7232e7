namespace Tarnwel;

// The couriers at the lab, from the wait out of sight to falling asleep on its decks. Each step returns whether its phase is
// over.
public sealed partial class TwinCouriers
{
    /// <summary>Minimum seconds from the couriers' flight out of sight until they come to the lab.</summary>
    const float AWAY_MIN = 3;

    /// <summary>Pixels from the lab within which a hero must be before the couriers come.</summary>
    const float ARRIVE_NEAR = 150;

    /// <summary>Height in pixels at which the couriers appear.</summary>
    const float ARRIVE_TOP = 300;

    /// <summary>Pixels sideways from the hatch's middle to each courier.</summary>
    const float HOLD_GAP = 22;

    /// <summary>Pixels from the couriers down to the pet.</summary>
    const float PET_HANG = 22;

    /// <summary>Pixels by which the pet's height over the hatch may be off before it is let down.</summary>
    const float OVER_HATCH = 1.5f;

    /// <summary>Pixels per second below which the pet and its couriers are steady enough to let it down.</summary>
    const float STEADY = 4;

    /// <summary>Pixels per second at which the pet is let down.</summary>
    const float LOWER_SPEED = 9;

    /// <summary>Height in pixels of a pet without a picture.</summary>
    const float PICTURELESS_H = 16;

    /// <summary>Seconds from the couriers' landing on the decks until they begin to fall asleep.</summary>
    const float REST_TIME = 0.9f;

    /// <summary>Frames per second as they fall asleep.</summary>
    const float SLEEP_FPS = 8;

    /// <summary>Seconds for which they are still drawn after the last of those frames.</summary>
    const float SLEEP_HOLD = 0.5f;

    /// <summary>The height below which the pet is inside the lab.</summary>
    float MaskLine => lab.HatchAt.Y - 1;

    /// <summary>
    /// Returns a courier's place on its deck, half a pixel outward, so that its picture lies on that of the lab's sleeper.
    /// </summary>
    Vector2 DeckSpot(int i) => lab.DeckAt(i) + new Vector2(tw[i].Side * 0.5f, 0);

    /// <summary>Waits for a hero. With several pets on their way, one pair of couriers comes after the other.</summary>
    bool Away(World w)
    {
        if (lab == null) return false;
        lab.TwinsHome = false;
        if (phaseT <= AWAY_MIN || lab.Visitors.Lives() || !PlayerAt(w, lab.X)) return false;

        (lab.Busy, lab.Visitors) = (true, this);
        foreach (var t in tw)
        {
            (t.Pos, t.Vel) = (new(lab.X + t.Side * HOLD_GAP, ARRIVE_TOP), new(0, -CALM.TopSpeed));
            (t.Face, t.Power, t.Ext, t.Down) = (-t.Side, HOVER, 0, false);
        }
        (petP, petV) = (new(lab.X, ARRIVE_TOP - PET_HANG), default);
        MakeMask();
        return true;
    }

    static bool PlayerAt(World w, float x) => w.PlayerNear(x).Alive() is { } body && Math.Abs(body.X - x) < ARRIVE_NEAR;

    bool Arrive(float dt)
    {
        // The couriers rise or sink by as much as the pet is below or above the hatch.
        float miss = lab.HatchAt.Y + 1 - petP.Y, fastest = petV.Length();
        foreach (var t in tw)
        {
            t.Steer(new(lab.X + t.Side * HOLD_GAP, t.Pos.Y + miss), dt, CALM);
            (t.Hold, fastest) = (t.Pos.Y, Math.Max(fastest, t.Vel.Length()));
        }
        return Math.Abs(miss) < OVER_HATCH && fastest < STEADY;
    }

    void HoldOverHatch(float dt)
    {
        foreach (var t in tw) t.Steer(new(lab.X + t.Side * HOLD_GAP, t.Hold), dt, CALM);
    }

    bool Lower(float dt)
    {
        HoldOverHatch(dt);
        foreach (var t in tw) t.RopeLen += LOWER_SPEED * dt;
        Sfx.Hold(this, "twins_winch", lab.X, y: lab.HatchAt.Y);
        if (petP.Y - trap.PetSole + (trap.PetHanging?.Rect.H ?? PICTURELESS_H) >= MaskLine - 1) return false;

        trap.Deliver();
        lab.Busy = petOn = false;
        foreach (var t in tw) t.Ropes.Release();
        return true;
    }

    bool Reel(float dt)
    {
        HoldOverHatch(dt);
        return tw[0].Ropes.Stowed && tw[1].Ropes.Stowed;
    }

    /// <summary>
    /// Flies off for good if another pet is free or on its way, as its couriers need the sky over the lab. Otherwise these two go
    /// on to the decks.
    /// </summary>
    bool MakeWay(World w, float dt)
    {
        if (!w.petTraps.Exists(static other => other is { Free: true, Home: false })) return true;
        if (Rise(lab.X, HOLD_GAP, dt)) Object.Discard();
        return false;
    }

    bool Rest(float dt)
    {
        PowerDown(dt);
        if (phaseT > REST_TIME) Sfx.At("twins_sleep", lab.X, PetLab.DECK_Y);
        return phaseT > REST_TIME;
    }
}
