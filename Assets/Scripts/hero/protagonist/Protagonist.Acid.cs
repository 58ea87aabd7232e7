namespace Tarnwel;

// Acid rain and squashed acid fruits feed the boost: the flame grows and changes colour, and drips.
public partial class Protagonist
{
    /// <summary>Strength of any rain, 0 to 1, above which the walker feels it: acid feeds the flame, other rain cools.</summary>
    const float RAIN_FROM = 0.15f;

    /// <summary>Seconds in which acid gets into the flame, and out of it.</summary>
    const float ACID_IN = 2.5f, ACID_OUT = 5;

    /// <summary>Mean puffs of green vapour per second while the flame is full of acid.</summary>
    const float ACID_STEAM_RATE = 9;

    float acidFruitT;

    /// <summary>Progress of the acid into the flame, 0 to 1.</summary>
    float acidK;

    /// <summary>Share of the mean wait that is left until the next puff of vapour.</summary>
    float acidSteamT;

    /// <summary>Seconds for which a squashed acid fruit still feeds the flame.</summary>
    public float AcidFruitLeft => acidFruitT;

    /// <summary>How much acid is in the flame, from 0 to 1.</summary>
    public float AcidBoost => Ease.Smooth(acidK);

    /// <summary>Feeds and refills the boost, because the walker has squashed an acid fruit.</summary>
    public void AcidFruit(float seconds)
    {
        acidFruitT = Math.Max(acidFruitT, seconds);
        if (Cheats.InfiniteBoost) return;
        owed = penaltyT = 0;
        BoostLocked = false;
        BoostLeft = 1;
    }

    void AcidTick(float dt)
    {
        acidFruitT = Math.Max(0, acidFruitT - dt);
        bool rain = RainOf(Weather.RainKind.Acid), on = rain || acidFruitT > 0;
        acidK = Maths.Toward(acidK, on ? 1 : 0, dt / (on ? ACID_IN : ACID_OUT));
        SoakTick(dt);
    }

    /// <summary>Whether this kind of rain falls on the walker. None does in a room, beyond a portal or in space.</summary>
    bool RainOf(Weather.RainKind kind) =>
        World.InWorld(SeatNo) && Weather.I.Lives() && Weather.I.Kind == kind && Weather.I.Rain > RAIN_FROM;

    /// <summary>Gives off green vapour from the exhaust.</summary>
    void AcidSteam(float dt)
    {
        float acid = AcidBoost;
        if (acid <= 0.01f)
        {
            acidSteamT = 0;
            return;
        }
        int back = JetBack;
        for (acidSteamT -= ACID_STEAM_RATE * acid * dt; acidSteamT <= 0; acidSteamT += Vary(0.6f, 1.4f))
            Motes.Emit(new(X + (JetMouthX + Vary(0, 4)) * back, JetMouthY + rig.Bobbed + Vary(-3, 7)),
                new(Vary(4, 14) * back - 0.15f * Vx, Vary(10, 22)), Vary(0.9f, 1.6f),
                AcidHiss.VAPOR.WithAlpha(acid * Vary(0.24f, 0.4f)), size: 1.2f, Motes.Look.Puff, new(0, 6), drag: 1.2f, grow: 3,
                order: Band + L_TRAIL);
    }
}
