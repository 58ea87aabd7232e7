namespace Tarnwel;

// Launch keys that show where energy comes from.
public partial class World
{
    void ShowEnergy()
    {
        const float BEFORE_STATION = 120;
        if (solarFullDemo && Station.Lives())
        {
            Station.Energy = ChargeStation.Capacity;
            PutHero(Station.X - BEFORE_STATION);
        }
        if (reactorDemo) ReactorSetup();
        if (bankDemo) BankSetup();
        if (caravanDemo) CaravanSetup();
    }

    /// <summary>Shows a full power bank shortly before dusk, so that one can watch it through its night.</summary>
    void ReactorSetup()
    {
        // INPUT: grams in the bank, all that it holds as shipped. AWAY: pixels from it to the hero. DUSK: seconds until dusk.
        const float REACTOR_DEMO_INPUT = 15, REACTOR_DEMO_AWAY = 90, REACTOR_DEMO_DUSK = 12;
        if (!Reactor.Lives()) return;
        Reactor.DebugDemo(REACTOR_DEMO_INPUT);
        PutHero(Reactor.X + REACTOR_DEMO_AWAY);
        if (IsNight)
        {
            Log.Warn("reactor: партия поднята ночью — прогон пойдёт с ближайшего заката");
            return;
        }
        CycleT = Math.Max(CycleT, DayLength - REACTOR_DEMO_DUSK);
        SettleLight();
    }

    /// <summary>Fills the power bank but for one gram, and puts the hero in front of it with energy to spare.</summary>
    void BankSetup()
    {
        // BEFORE_MAST: pixels from the hero to the mast that takes energy. GRAMS: energy that he has at least.
        const float BEFORE_MAST = 56, GRAMS = 2;
        if (!Reactor.Lives() || !hero.Lives()) return;
        Reactor.ReadyDeposit();
        PutHero(Reactor.X + Reactor.MastFoot(giving: false).X - BEFORE_MAST);
        hero.Energy = Math.Max(hero.Energy, GRAMS);
    }

    /// <summary>
    /// Puts a cocoon or a satellite to the right of the hero, or lets satellites fall from the sky. If the ground beside him is taken,
    /// he goes to where there is room.
    /// </summary>
    void ShowFinds()
    {
        // GAP: free pixels around each. The others: pixels to the right of the hero.
        const float GAP = 30, TO_COCOON = 90, TO_SATELLITE = 150;
        var map = GameConfig.I.worldMap;
        // Its charge lies between those of cocoons close to a cave and far from it.
        if (cocoonDemo && KeysAreNew && FreeGroundX(hero.X + TO_COCOON, GAP, Cocoon.HALF) is var cocoonX and not float.NaN)
        {
            MakeCocoon(cocoonX, variant: 1, Maths.RoundInt((map.cocoonEnergyWall + map.cocoonEnergyCave) / 2));
            Follow(cocoonX, TO_COCOON);
        }
        if (satDemo) StartRoutine(SatelliteRain());
        if (satNear && KeysAreNew && FreeGroundX(hero.X + TO_SATELLITE, GAP, Satellite.HALF) is var satelliteX and not float.NaN)
        {
            PlaceSatellite(satelliteX);
            Follow(satelliteX, TO_SATELLITE);
        }

        void Follow(float x, float away)
        {
            // Pixels at which the hero still sees it.
            const float IN_SIGHT = 250;
            if (Math.Abs(x - hero.X) > IN_SIGHT) PutHero(x - away);
        }
    }
}
