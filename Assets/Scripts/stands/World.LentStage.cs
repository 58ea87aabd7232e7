namespace Tarnwel;

// The world gives its place to a test stand, and later goes on as if nothing had been. A stand that opens takes a stage of its
// own, with its own lists of things; the world's things stay hidden and rest meanwhile. The stand may do as it likes with the
// hour, the weather, the animals and the hero.
public partial class World
{
    /// <summary>The state of the world that a stand may change.</summary>
    /// <param name="Weather">Null if a developer held the weather by hand; it isn't restored then.</param>
    /// <param name="BaseWait">Seconds until the base takes in another wreck.</param>
    sealed record BeforeStand(
        (int Day, bool Night, bool Blood, float CycleT, float Daylight) Clock,
        (int Fired, int Hits, int Vapors, int Sparks) Shots,
        AirSave Air, WeatherSave Weather, HerdSave Herd, HeroSave Hero, bool HudShown,
        (Hq, Factory, ChargeStation, Drone) Base, float BaseWait);

    /// <summary>The world as it was before a stand was opened; null while none is.</summary>
    BeforeStand worldBefore;

    /// <summary>
    /// What the hero left behind in the world, while he is on a stand: his place, his and his pilot's index among the children of
    /// the main stage, which machine he drove, and an action that resumes the scene that he was in.
    /// </summary>
    (Vector2 At, int HeroIndex, int PilotIndex, (bool Titan, int Colossus) Drove, Action ResumeScene)? heroHome;

    /// <summary>Whether the world's own things are in play, and no test stand.</summary>
    public bool NoStandOpen => Stage == MainStage;

    /// <summary>Whether the hero is on an open test stand.</summary>
    public bool HeroOnStand => heroHome != null && hero.Lives();

    /// <summary>Opens a test stand, and returns the stage for its things.</summary>
    /// <param name="things">The stand's own lists, which are in use until it closes.</param>
    public SceneObject LendStage(string name, Roster things)
    {
        var bringSecondBack = SendSecondOff();
        worldBefore ??= new((Day, IsNight, BloodNight, CycleT, Daylight), (ShotsFired, Hits, Vapors, VaporSparks),
            AirNow(), weather.Alive() is { Held: false } sky ? sky.Capture() : null,
            fauna.Alive()?.Capture(), hero.Alive()?.Capture(),
            !hud.Lives() || hud.Object.Active, (Hq, Factory, Station, Drone), Hq.Alive()?.Cooldown ?? 0);
        ClearStage();
        SecretGuests.Lend(seat: 0);
        MainStage.Active = false;
        Stage = new(name, Object);
        UseRoster(things);
        ShowHud(false);
        PurgeLights();
        bringSecondBack();
        return Stage;
    }

    /// <summary>Closes a test stand: removes its things and restores the world as it was.</summary>
    public void TakeStageBack()
    {
        if (worldBefore is not { } was) return;
        var bringSecondBack = SendSecondOff();
        ClearStage();
        worldBefore = null;
        UseRoster(things: null);
        Stage = MainStage;
        MainStage.Active = !TimeHeld;
        ShowHud(was.HudShown);
        (Day, IsNight, BloodNight, CycleT, Daylight) = was.Clock;
        (ShotsFired, Hits, Vapors, VaporSparks) = was.Shots;
        ResumeAir(was.Air);
        if (weather.Lives() && was.Weather != null) weather.Restore(was.Weather);
        if (fauna.Lives() && !Same(fauna.Capture(), was.Herd)) fauna.Restore(was.Herd);
        if (hero.Lives() && !Same(hero.Capture(), was.Hero))
        {
            // Repairs him, then puts him back as he was.
            hero.Restore();
            hero.Restore(was.Hero);
        }

        // Repairing a hero who fell on the stand has made the base wait. Its earlier wait goes on instead.
        if (Hq.Lives()) Hq.RestoreCooldown(was.BaseWait);
        PurgeLights();
        if (hero.Lives()) ReturnCamera();
        bringSecondBack();
    }

    /// <summary>Takes all things off a stand's stage, which stays open. Tells whether the hero was on it.</summary>
    public bool WipeStage()
    {
        if (NoStandOpen) return false;
        var bringSecondBack = SendSecondOff();
        bool heroWasHere = SendHeroHome();
        ForgetThings();
        foreach (var thing in Stage.Children.ToArray()) thing.DiscardNow();
        PurgeLights();
        bringSecondBack();
        return heroWasHere;
    }

    /// <summary>Brings the hero onto the stand, or to another place on it.</summary>
    public void BringHero(float x)
    {
        if (!hero.Lives() || NoStandOpen) return;
        var drove = heroHome == null ? LeaveMachine() : default;
        SeatPilot();
        heroHome ??= (hero.Pos, hero.Object.Index, Astronaut.I?.Object.Index ?? 0, drove, hero.PauseCutscene());
        PutHero(Stage, new(x, 0));
        Seat.Second.Hero.Alive()?.X = x - SecondArrival.BEHIND_FIRST;
    }

    /// <summary>
    /// Lets the second player leave a stage that he would be hidden or removed with. Returns what brings him onto the next one.
    /// </summary>
    Action SendSecondOff()
    {
        if (!Seat.Two) return static () => { };
        var (first, second) = (Seat.First, Seat.Second);
        var (dev0, dev1, pad0, pad1, glass) = (first.Dev, second.Dev, first.OwnPad, second.OwnPad, second.Glass);
        LeaveSecond();
        if (homing.Lives()) SecondHome(homing, lost: false);
        return () => JoinSecondInPod(dev0, dev1, pad0, pad1, glass);
    }

    /// <summary>Sends the hero from a stand to his place in the world. Tells whether he was on one.</summary>
    public bool SendHeroHome()
    {
        if (heroHome is not { } was) return false;
        heroHome = null;
        if (!hero.Lives()) return false;
        SeatPilot();
        PutHero(MainStage, was.At);
        hero.Object.Index = was.HeroIndex;
        Astronaut.I?.Object.Index = was.PilotIndex;
        was.ResumeScene();
        if (was.Drove.Titan && On(MainStage, TitanField.I)) TitanField.I.SeatPilot(seat: 0);
        if (On(MainStage, ColossusField.I)) ColossusField.I.SeatAgain(was.Drove.Colossus);
        return true;
    }

    /// <summary>
    /// Takes a player out of the titan or the colossus, or off his way into it or through a portal. Returns whether he drove the
    /// titan, and which seats of the colossus he has freed: see <see cref="ColossusField.CheatLeave"/>.
    /// </summary>
    internal (bool Titan, int Colossus) LeaveMachine(int seat = 0)
    {
        var walker = Seat.All[seat].Hero;
        OutpostTrip.Of(seat)?.Object.DiscardNow();
        bool titan = TitanField.SeatIn(seat);
        TitanField.I.Alive()?.CheatLeave(seat);
        return (titan, ColossusField.CheatLeave(walker));
    }

    /// <summary>Lets a player who has died on a stand go on at once. That costs no spare body.</summary>
    void ReviveOnStand(Protagonist who, int seat)
    {
        if (seat == 0 && PolygonOpen) Polygon.HeroFell();
        else
        {
            SeatPilot(seat);
            who.RebuildAtOnce();
        }
    }

    void PutHero(SceneObject stage, Vector2 at)
    {
        (hero.Grabbed, hero.Vx) = (false, 0);
        hero.LetGateShut();
        hero.Object.SetParent(stage);
        hero.Object.Position = at;
        Astronaut.I?.Object.SetParent(stage);
    }

    /// <summary>Zoom of the views on test stands, which the player's setting and his machine change as in the game.</summary>
    public static float StandZoom => BaseZoom / ZoomCore.Current;

    /// <summary>Moves the view along a stand, with the hero or, without him, by the keys. Returns his x or its middle.</summary>
    /// <param name="half">Pixels from the stand's middle to either of its ends.</param>
    public float LookAlong(float x, float half, float dt)
    {
        const float SPEED = 450;
        if (HeroOnStand)
        {
            FollowHero(dt);
            return Math.Clamp(hero.X, -half, half);
        }
        x = Math.Clamp(x + GameInput.Axis(withMouse: false) * SPEED * dt, -half, half);
        PlaceCamera(x, StandZoom);
        return x;
    }

    /// <summary>Puts a player's pilot back into his walker, wherever he went on foot.</summary>
    public void SeatPilot(int seat = 0)
    {
        if (Astronaut.Of(seat) is not { IsActive: true, Walker: { } walker } pilot) return;
        AstroEscape.Of(seat)?.Object.DiscardNow();
        ParkedWalker.Hide(seat);
        pilot.Board(walker.X, walker.Facing);
    }

    /// <summary>Removes a stand's stage with all its things, but sends the hero home first.</summary>
    void ClearStage()
    {
        if (NoStandOpen) return;
        SendHeroHome();
        ForgetThings();
        Stage.DiscardNow();
    }

    /// <summary>Empties the lists of a stand whose things are about to go, and takes the world's own base back.</summary>
    void ForgetThings()
    {
        Decays.RemoveAll(spot => On(Stage, spot.Building));
        standRoster?.Clear();
        if (worldBefore is { } was) (Hq, Factory, Station, Drone) = was.Base;
    }

    AirSave AirNow()
    {
        var air = new AirSave();
        CaptureAir(air);
        return air;
    }

    static bool Same(object a, object b) => Json.Write(a) == Json.Write(b);
}
