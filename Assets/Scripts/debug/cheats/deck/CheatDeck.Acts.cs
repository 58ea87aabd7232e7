namespace Tarnwel;

// What the entries do: to the hero and what he has, and to the weather, the clock and the sound. If something doesn't exist, its
// entry does nothing.
public static partial class CheatDeck
{
    static bool SoundOn => GameConfig.I.sounds.SfxOn;

    /// <summary>
    /// What the first player steers. His walker may be far away while he is on foot or in a titan. On a test stand without a player,
    /// it is his walker all the same.
    /// </summary>
    static PlayerBody Player => W?.Player.Alive() ?? W?.hero.Alive();

    /// <summary>Fills the hero's backpack, or all of them on the backpacks' test stand while that is open.</summary>
    public static void FillHero()
    {
        if (W?.Packs is { IsOpen: true } stand) stand.FillNow();
        else if (W?.hero.Alive() is { } hero) hero.Energy = hero.MaxEnergy;
    }

    public static void DrainHero()
    {
        if (W?.Packs is { IsOpen: true } stand) stand.EmptyNow();
        else if (W?.hero.Alive() is { } hero) hero.Energy = 0;
    }

    /// <summary>Switches between good and bad air, whatever the tree has done.</summary>
    public static void Oxygen() => W?.ToggleOxygen();

    public static void DropShard()
    {
        const float AHEAD = 36, HEIGHT = 52, SPEED = 12;
        if (Player is not { } player || !W.Stage.Lives()) return;
        int way = player.Facing;
        var shard = new SceneObject(nameof(OreShard), W.Stage).Add<OreShard>();
        shard.Init(new(player.X + AHEAD * way, HEIGHT), new(SPEED * way, 0), flipped: false);
    }

    public static void DropPlank()
    {
        const float AHEAD = 40;
        if (Player is { } player && W.Stage.Lives()) LostPlanks.Drop(W, player.X + AHEAD * player.Facing, n: 1);
    }

    /// <summary>Gives every walker the next larger backpack of the game, and after the largest the smallest.</summary>
    public static void NextPack()
    {
        if (W is not { } w || !w.hero.Lives()) return;
        var shapes = PackShape.Tests;
        var next = shapes[(Array.IndexOf(shapes, w.hero.PackShape) + 1) % shapes.Length];
        foreach (var walker in w.Walkers(all: true)) walker.TakePackShown(next);
        Log.Info($"Чит: рюкзак «{next.Title}»");
    }

    /// <summary>Gives the players one more spare body; when they have the most, takes all away.</summary>
    public static void CycleBodies()
    {
        if (W is not { } w) return;
        w.SpareBodies = (w.SpareBodies + 1) % (Respawn.BODIES + 1);
        Log.Info($"Чит: запасных тел {w.SpareBodies}");
    }

    public static void ToggleSfx()
    {
        GameConfig.I.sounds.sfxOn = SoundOn ? 0 : 1;
        GameConfig.Save();
    }

    /// <summary>Moves the sun: back for 1, forward for −1.</summary>
    public static void ScrubSun(int dir) => W?.ScrubClock(-dir * GameConfig.I.game.sunScrub);

    /// <summary>Forces the weather. Clear weather ends that, and the weather follows its own schedule again.</summary>
    public static void Sky(Weather.Phase phase, Weather.RainKind kind)
    {
        W?.HoldPollen(false);
        Weather.I.Alive()?.Force(phase, kind);
    }

    public static void Pollen()
    {
        Weather.I.Alive()?.Force(Weather.Phase.Clear, Weather.RainKind.Water);
        W?.HoldPollen(true);
    }

    public static bool PollenHeld => W is { PollenHeld: true };

    /// <summary>Whether a cheat forces this weather now, with this kind of rain if one is given.</summary>
    public static bool Held(Weather.Phase phase, Weather.RainKind? kind = null) =>
        Weather.I is { Held: true } weather && weather.Now == phase && (kind == null || weather.Kind == kind);

    /// <summary>Begins a fog, red or not. If there is a fog of that kind already, ends it instead.</summary>
    public static void FogNow(bool red)
    {
        if (Fog.I.Alive() is not { } fog) return;
        if (fog.On && fog.Red == red) fog.End();
        else fog.Begin(red);
    }

    /// <summary>Returns the pet that was only put there to be looked at; null without one.</summary>
    public static Pet DemoPet()
    {
        if (W?.Stage.Alive() is not { } stage) return null;
        foreach (var thing in stage.Children)
            if (thing.Get<Pet>() is { HallIndex: < 0 } pet) return pet;
        return null;
    }

    /// <summary>
    /// Puts a pet beside the player to be looked at, in place of the last one. If that was of the same kind, it is only removed.
    /// </summary>
    public static void SetDemoPet(PetKind kind)
    {
        const float TO_LEFT = 40;
        if (W is not { } w || !w.Player.Lives()) return;
        bool same = false;
        foreach (var pet in w.Stage.GetAll<Pet>(inactiveToo: true))
        {
            if (pet.HallIndex >= 0) continue;
            same |= pet.Key == kind.Key;
            pet.Object.Discard();
        }
        if (!same) kind.Spawn(w, w.Player.X - TO_LEFT, seat: 0);
    }

    public static void SetWalker(WalkerKind kind)
    {
        if (W is not { } w) return;
        TitanField.I.Alive()?.CheatLeave(seat: 0);
        ColossusField.CheatLeave(w.hero);
        foreach (var walker in w.Walkers(all: true)) walker.SetKind(kind);
    }

    /// <summary>
    /// Brings the titan to the hero from wherever it is, and puts him into it. A second player who sits in it has to leave.
    /// Nothing happens while the hero is dead, waits for a new body, is on foot, in space or in a pod, in a room, on his way through
    /// a portal, or in a scene other than the titan's own: the backpack workshop's arm would reach after his walker. A titan that is
    /// about to blow up takes nobody in either.
    /// </summary>
    public static void BoardTitan()
    {
        const float AHEAD = 60;
        if (W is not { } w || !w.hero.Lives() || Busy(seat: 0) || World.InOrbit(seat: 0)) return;
        if (w.hero.InCutscene && !TitanField.ShowsPilotOf(w.hero)) return;
        if (TitanField.SeatIn(0) || TitanField.IsDying || Astronaut.Active || RocketFlight.Active) return;
        if (w.hero.Status == Protagonist.Life.Dead) return;
        ColossusField.CheatLeave(w.hero);
        RocketDock.LeaveBehind(seat: 0);
        int way = w.hero.Facing;
        float x = w.hero.X + AHEAD * way;
        if (!TitanField.I.Lives())
        {
            if (TitanShaft.I.Lives())
            {
                TitanShaft.I.ForceOut(x);
                return;
            }
            TitanField.Spawn(w, x);
        }
        TitanField.I.CheatLeave(seat: 1);
        TitanField.I.Resume(x, way, pilot: false, hp: float.NaN);
        TitanField.I.SeatPilot(0);
    }
}
