namespace Tarnwel;

// Which gardeners the tree calls, and what their coming does.
public partial class TreeCore
{
    /// <summary>The value of careRole while no gardener is called.</summary>
    const Robot.Role NOBODY = Robot.Role.Citizen;

    /// <summary>
    /// Visits to a tree that needs nothing. careRole: who comes. careT: seconds that he still works. careWait: seconds until the
    /// next visit.
    /// </summary>
    Robot.Role careRole = NOBODY;
    float careT, careWait = 20;

    /// <summary>
    /// sideCall: whether the tree is thirsty while it waits for something else. sideT: seconds for which it is still watered.
    /// </summary>
    bool sideCall;
    float sideT;

    /// <summary>Seconds before the release in which nobody visits the tree any more.</summary>
    static float Hush => Math.Max(1, Cfg.openHush);

    /// <summary>Seconds without water after which a waiting tree calls for it.</summary>
    static float WaterAt => Maths.Clamp01(Cfg.waitWaterAt) * ThirstTime;

    /// <summary>Seconds until the next visit, for the save. A visit that is under way is made again soon after loading.</summary>
    float CareWaitToSave => careRole != NOBODY ? 5 : careWait;

    /// <summary>
    /// Whether gardeners visit the tree without being needed: once it is free, and while it waits for its release.
    /// </summary>
    public bool Habit => Freed || At == Stage.Opening && !openGo && openLeft > Hush;

    /// <summary>Whether the tree calls some gardener.</summary>
    public bool Calling => Needs(Robot.Role.Planter) || Needs(Robot.Role.Waterer) || Needs(Robot.Role.Harvester);

    /// <summary>
    /// Whether the tree calls a gardener of this kind. Once he works, it no longer does; only on a visit out of Habit this stays
    /// true until he is done.
    /// </summary>
    public bool Needs(Robot.Role role)
    {
        if (Habit) return role != NOBODY && role == careRole;
        return role switch
        {
            Robot.Role.Planter => At == Stage.NeedPlanter,
            Robot.Role.Waterer => At == Stage.NeedWater || sideCall && sideT <= 0,
            Robot.Role.Harvester => At == Stage.NeedHarvest,
            _ => false,
        };
    }

    /// <summary>Begins a gardener's work.</summary>
    public void Begin(Robot.Role role)
    {
        if (!Needs(role)) return;
        if (Habit) careT = WorkTime;
        else if (role == Robot.Role.Planter) Go(Stage.Planting);
        else if (role == Robot.Role.Harvester) Go(Stage.Harvesting);
        else if (At == Stage.NeedWater) Go(Stage.Watering);
        else sideT = WorkTime;
    }

    /// <summary>Whether a gardener works at the tree without changing its stage.</summary>
    public bool Caring(Robot.Role role) =>
        Habit && role == careRole && careT > 0 || role == Robot.Role.Waterer && sideT > 0;

    /// <summary>Calls gardeners for visits that the tree doesn't need: often before its release, seldom after it.</summary>
    void Care(float dt)
    {
        if (!Habit)
        {
            (careRole, careT) = (NOBODY, 0);
            return;
        }
        if (careT > 0)
        {
            careT -= dt;
            if (careT > 0) return;
            careRole = NOBODY;
            careWait = Freed ? Dice.Range(25f, 50f) : Dice.Range(6f, 12f);
        }
        else if (careRole == NOBODY)
        {
            careWait -= dt;
            if (careWait > 0) return;
            careRole = !Freed || Dice.value < 0.6f ? Robot.Role.Waterer : Robot.Role.Harvester;
            // Seconds until another try if nobody comes: there may be no such robot, or the release may begin first.
            (careT, careWait) = (0, 12);
        }
        // Its lamp mustn't ask the players for a robot that they don't have, as the tree can do without.
        if (careRole != NOBODY && Near(careRole, X) == NOBODY_NEAR) careRole = NOBODY;
    }

    /// <summary>Lets the tree be watered while it waits for something else.</summary>
    void SideWater(float dt)
    {
        if (sideT > 0 && Level > 0 && DomeLevel > 0 && At != Stage.Uprooting && !Exhaled)
        {
            Dew(dt);
            sideT -= dt;
            if (sideT <= 0) (sideT, sideCall, thirstT) = (0, false, 0);
            return;
        }
        sideT = 0;
        // While a builder waits for an empty dome, only a waterer who is on the lift already may finish his visit.
        bool builderWaits = At == Stage.Building && DomeWaits && !RiderOn;
        // A waterer who is called again before he has left would come back at once, and no harvester would ever get in.
        sideCall = Waits && !builderWaits && (sideCall || !Occupied && thirstT >= WaterAt);
    }

    /// <summary>Whether the tree stands under glass, and grows or waits for something other than water.</summary>
    bool Waits => Level > 0 && DomeLevel > 0
        && (At is Stage.NeedDome or Stage.NeedHarvest or Stage.Growing || At == Stage.Building && domeGrow <= 0);

    /// <summary>Restores a saved tree: nobody is at work on it yet.</summary>
    void RestoreCare(float wait)
    {
        (careRole, careT, careWait) = (NOBODY, 0, wait);
        (sideCall, sideT) = (false, 0);
    }

    /// <summary>Whether robots marvel at the first planting now.</summary>
    public bool Marvel => marvelT > 0;

    /// <summary>Draws at random the world x at which a robot that comes from "from" stops to look.</summary>
    public float MarvelX(float from) => X + (from < X ? -1 : 1) * Dice.Range(108f, 190f);
}
