namespace Tarnwel;

// What several scenes of the launch keys need.
public partial class World
{
    /// <summary>Adds a worker of this trade.</summary>
    /// <param name="side">Side of the base to which the robot belongs: −1 left, 1 right.</param>
    internal Robot SpawnWorker(int side, float x, Robot.Role role) =>
        SpawnUnit(side, x, RobotParts.WorkerHead, RobotParts.BodyFor(role), RobotParts.DefaultChassis);

    /// <summary>
    /// True until a launch key moves the first player of a loaded party. Until then he may sit in a titan or a colossus, or be about
    /// to be put back on his feet.
    /// </summary>
    bool heroWhereSaved;

    /// <summary>
    /// heroMoved: a launch key's scene has put the first player somewhere. titanPlaced: after that, a scene has also placed the
    /// titan in which he sits.
    /// </summary>
    bool heroMoved, titanPlaced;

    /// <summary>
    /// Sets the clock to a time of this sol's day. If the party was saved at night, that night comes once more, with its whole raid.
    /// </summary>
    /// <param name="t">Seconds since dawn.</param>
    void ShowDay(float t)
    {
        CycleT = t;
        if (!IsNight) return;
        IsNight = BloodNight = BloodDecor = false;
        ForeseeBlood();
        PlanRaid();
        SendCreaturesHome();
        fauna.Alive()?.Dawn();
        worldTree.Alive()?.Daybreak();
        SettleLight();
    }

    /// <summary>Puts the hero at x, in his walker, and the camera at once there too.</summary>
    internal void PutHero(float x)
    {
        LeaveSavedPlace();
        (heroMoved, titanPlaced) = (true, false);
        hero.X = x;
        SnapCamera(x, zoom: false);
    }

    /// <summary>
    /// Seats the first player of a loaded party in his walker, wherever he was saved. Otherwise he would stay there, or steer two
    /// machines at once.
    /// </summary>
    void LeaveSavedPlace()
    {
        if (!heroWhereSaved) return;
        heroWhereSaved = false;
        AstroEscape.I?.Object.DiscardNow();
        ColossusField.I.Alive()?.SeatNobody();
        LeaveMachine();
    }

    /// <summary>
    /// Puts a player back into his walker at once if he rides in a machine or is on foot. Returns whether he steers the walker
    /// then; he doesn't while it is wrecked, or while he is in orbit.
    /// </summary>
    internal bool SeatInWalker(int seat)
    {
        if (InOrbit(seat) || Seat.All[seat].Hero.Alive() is not { IsWhole: true } walker) return false;
        if (walker.Steered) return true;
        LeaveMachine(seat);
        SeatPilot(seat);
        return walker.Steered;
    }
}
