namespace Tarnwel;

// The screen beside the shaft runs, the chosen biome is loaded if it is another one, and the claw lets the pod go.
public sealed partial class PlatformVisit
{
    /// <summary>Seconds for which nothing may move before a photograph of the scene hides the change of worlds.</summary>
    const float SETTLE_T = 0.3f;

    /// <summary>Whether the screen has been started, and whether the world has been asked for the chosen biome.</summary>
    bool prepBegun, departAsked;

    /// <summary>Seconds for which nothing has moved.</summary>
    float settledT;

    /// <summary>Whether the preparation began in the previous world, and this is the one in which the pod will land.</summary>
    bool landing;

    /// <summary>Whether the platform's machines and the view are at rest, and no second player is on the deck or in a room.</summary>
    bool PrepSettled => bay.Holo.Gone && bay.AtBottom && bay.GateOpen && bay.DoorShut && camK >= 1 && StationFlight.ViewK <= 0
        && Follower is null or { InShuttle: true } or { Out: false };

    void Prepare(float dt)
    {
        var (w, loader) = (World.I, bay.Loader);
        if (!prepBegun)
        {
            (prepBegun, loader.Busy) = (true, false);
            loader.Start(from: 0);
        }
        settledT = PrepSettled ? settledT + dt : 0;
        if (!departAsked && (settledT >= SETTLE_T || loader.Done))
        {
            departAsked = true;
            // If the player came up in this biome's rocket, it stays in space, and its tower begins a new one.
            loader.Busy = w.Depart(bay, platform, towerGone: !noRocket);
        }
        if (loader.Done && !World.Departing) Drop(w);
    }

    /// <summary>Lets the pod fall, and time on the ground go on.</summary>
    void Drop(World w)
    {
        SendWarlordAfter(w);
        // The warlord may have watched the other player, for whom no pod of his own drops.
        PlatformWarlord.I.Alive()?.Attach(this);
        w.ThawClock();
        PlanetGlobe.Flying = false;
        if (landing) Log.Info("Перелёт: подготовка доиграла на новом биоме");
        Hold(on: false);
        bay.Release = true;
        Go(State.Dropped, "челнок готов — сброс");
    }

    /// <summary>Makes the warlord follow the pod down. If he stands on the deck, he jumps by himself.</summary>
    public static void SendWarlordAfter(World w)
    {
        if (w.WarlordLeftPlatform) return;
        if (!PlatformWarlord.I.Lives()) Log.Info("Платформа: воевода на палубу не вышел — летит следом за челноком сам");
        w.WarlordLeftPlatform = w.WarlordFollows = true;
    }
}
