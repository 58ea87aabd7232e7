namespace Tarnwel;

/// <summary>
/// The tent that prints a better backpack. It sleeps until a hero drives up, prints a part in each of its three cells, one after
/// the other over some sols, puts the backpack on the hero when he comes back, and then goes dark for good.
/// </summary>
public partial class PackWorkshop : Entity
{
    public enum Phase { Asleep, Waking, Printing, Ready, Handing, Spent }

    const string WHO = "Мастерская рюкзаков";

    /// <summary>Half the width, and the height, of the energy dome over the workshop, in pixels.</summary>
    const int DOME_HALF = 170, DOME_HEIGHT = 180;

    /// <summary>Number of sorting bands for props, from the rear, among which a workshop gets one.</summary>
    const int PROP_SLOTS = 40;

    /// <summary>Sorting order of the arm, which is drawn in front of the heroes.</summary>
    const int ARM_ORDER = BAND_FRONT;

    /// <summary>Sorting orders from the arm to the dome in front of it.</summary>
    const int DOME_OVER_ARM = 4;

    /// <summary>
    /// Pixels within which a titan is drawn in front of the arm, unless a hero is within HERO_NEAR pixels and the titan is empty.
    /// </summary>
    const float TITAN_NEAR = 330, HERO_NEAR = 210;

    /// <summary>Seconds in which the workshop wakes, and in which it goes dark.</summary>
    const float WAKE_TIME = 3.2f, POWER_DOWN = 4;

    /// <summary>Slows time down when a hero first comes here.</summary>
    readonly UpgradeSlow meet = new("workshop", WHO);

    /// <summary>The handover of the backpack, not a part of the arm.</summary>
    PackHandover hand;

    /// <summary>The backpack that this workshop prints, chosen in its first frame, long before it wakes.</summary>
    PackShape next;

    /// <summary>
    /// Seconds since the workshop was built (clock), since it began to wake (wakeT), and since it was spent (spentT). The last
    /// begins at POWER_DOWN, so that a workshop that was saved spent is dark at once.
    /// </summary>
    float clock, wakeT, spentT = POWER_DOWN;

    public Phase State { get; set; }
    public float DomeHalf => DOME_HALF;
    static GameConfig.PackCfg Cfg => GameConfig.I.pack;

    public void Init(float x)
    {
        X = Maths.Round(x);
        BackgroundSounds.Add(this, "workshop", "bg_workshop", () => (X - DOME_HALF, X + DOME_HALF));
        TakeBand(BAND_PROP, PROP_SLOTS);
        BuildLayers();
        arm = new(Object, ARM_ORDER);
        BuildLights();
        hand = new SceneObject("handover", Object).Add<PackHandover>();
        hand.Init(WHO, DOME_HALF, DOME_HEIGHT, ARM_ORDER + DOME_OVER_ARM);
    }

    /// <summary>Returns the next better backpack than the first player's.</summary>
    public static PackShape NextShape() => PackShape.Upgrade(World.I.Alive()?.hero.Alive()?.PackShape);

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w) return;
        // While a world is being built there is no hero yet whose backpack could be looked at.
        if (next == null) PrepareParts(NextShape());
        float dt = Time.Delta;
        clock += dt;
        var hero = PackHandover.Nearest(X);
        float near = hero == null ? float.MaxValue : Math.Abs(hero.X - X);
        FirstMeet(hero, near);
        switch (State)
        {
            case Phase.Asleep when near < Cfg.workshopWake: Wake(w); break;
            case Phase.Waking when (wakeT += dt) >= WAKE_TIME: BeginPrinting(w); break;
            case Phase.Printing: TickPrinting(w, dt); break;
            case Phase.Ready when PackHandover.Customer(X, Cfg.workshopHand) is { } guest: show.Start(Handover(guest)); break;
            case Phase.Handing: TickHandover(); break;
        }
        TitanLayer(near);
        Paint(dt);
    }

    void FirstMeet(Protagonist hero, float near) => meet.Tick(hero, near, Cfg.workshopSlowReach, ready: true);

    void Wake(World w)
    {
        (State, wakeT, quakes) = (Phase.Waking, 0, 0);
        Sfx.At("workshop_wake", X);
        Log.Info($"{WHO}: узнала героя, просыпается (сол {w.Day})");
    }

    /// <summary>Draws the arm behind a titan that is near (see TITAN_NEAR), and in front of it while a hero is being served.</summary>
    /// <param name="near">Pixels to the nearest hero.</param>
    void TitanLayer(float near)
    {
        bool titanNear = TitanBody.Nearest(X) is { } titan && Math.Abs(titan.BodyX - X) < TITAN_NEAR;
        bool behind = titanNear && State != Phase.Handing && (near > HERO_NEAR || TitanField.Busy);
        int order = behind ? Band + L_FRONT : ARM_ORDER;
        if (order == armBase) return;
        armBase = order;
        arm.SetOrder(order);
        if (carried != null) carried.Order = order - 1;
        hand.SetDomeOrder(order + DOME_OVER_ARM);
    }

    /// <summary>
    /// If a hero still has the smallest backpack at liftoff, every hero gets the second smallest, even in place of a larger one,
    /// and the workshop goes dark.
    /// </summary>
    public static void OnLiftoff(World w)
    {
        Protagonist[] heroes = [.. new[] { w.hero, Seat.Second.Hero }.Where(hero => hero.Lives())];
        if (!heroes.Any(hero => hero.PackShape == PackShape.Tests[0])) return;
        var shape = PackShape.Tests[1];
        foreach (var hero in heroes) hero.TakePackAs(shape);
        if (w.Workshop.Alive() is { State: not Phase.Spent } workshop) workshop.GoDark();
        Log.Info($"{WHO}: взлёт с нулевым рюкзаком — на героях «{shape.Title}», мастерская биома погашена");
    }

    void GoDark()
    {
        if (State == Phase.Handing) BreakOff();
        meet.Release();
        (State, spentT, meet.Seen) = (Phase.Spent, POWER_DOWN, true);
    }

    protected override void OnGone()
    {
        meet.Release();
        arm?.Destroy();
        base.OnGone();
    }
}
