namespace Tarnwel;

// How a chassis on wheels or tracks parks when it stops, at work as well as at rest, and gets ready to drive on. A hovering one
// puts out its feet instead.
public sealed partial class Rig
{
    /// <summary>
    /// Whether the chassis parks: its standing and folding are then drawn for each frame of the walk, so that its wheels stay as
    /// they have rolled.
    /// </summary>
    bool parks;

    /// <summary>How far the chassis is parked: 0 is ready to drive.</summary>
    float parked;

    /// <summary>Time of the last frame in which the chassis was parked or driven.</summary>
    float parkClock = NEVER;

    bool CanPark => chassisFold != null && chassisStand?.Length == WalkCycle && chassisFold.Length % WalkCycle == 0;

    /// <summary>The folding has a row of frames for each of its moments, and in it one for each frame of the walk.</summary>
    Sprite ParkingFrame(float now)
    {
        if (StillChassis) return chassisFrames[Step];
        Park(now);
        if (parked <= 0) return chassisFrames[Step];
        if (parked >= 1) return chassisStand[Step];
        int rows = chassisFold.Length / WalkCycle;
        return chassisFold[Maths.RoundInt(parked * (rows - 1)) * WalkCycle + Step];
    }

    /// <summary>Parks the chassis, or gets it ready to drive. It also drives to turn round on the spot.</summary>
    void Park(float now)
    {
        float goal = moving || turnAt != NEVER ? 0 : 1;
        parked = parkClock == NEVER ? goal : Maths.Toward(parked, goal, Math.Max(now - parkClock, 0) / FOLD_TIME);
        parkClock = now;
    }
}
