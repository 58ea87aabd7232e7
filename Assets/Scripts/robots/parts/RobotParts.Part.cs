namespace Tarnwel;

public static partial class RobotParts
{
    public enum Weapon { None, MachineGun, Rockets, Laser }

    /// <summary>A body or a chassis. Mount, Side, Lift and Sit stand in for places that the unit designer doesn't have.</summary>
    public sealed class Part
    {
        public string Title { get; init; }
        public string Sheet { get; init; }

        /// <summary>The role that a body gives; Citizen for none.</summary>
        public Robot.Role Job { get; init; }

        /// <summary>The weapon that a body carries.</summary>
        public Weapon Arm { get; init; }

        /// <summary>The weapon's range in pixels; 0 would leave that to the settings, but every weapon has its own.</summary>
        public float Range { get; init; }

        /// <summary>Seconds between two rockets. Lasers don't use it; for machine guns see Burst.</summary>
        public float Interval { get; init; }

        /// <summary>Damage of a rocket, of a shot, or of a laser per second in which a pulse is lit.</summary>
        public float Damage { get; init; }

        /// <summary>
        /// Shots in a burst. For machine guns Burst, Interval and Damage say how much harm they do per second: a real burst lasts
        /// as long as its sound while there is a target, and its bullets are weaker (see Robot.MgBullet).
        /// </summary>
        public int Burst { get; init; } = 1;

        /// <summary>Pixels from this part's place to the next part's: upward (Mount) and forward (Side).</summary>
        public int Mount { get; init; }
        public int Side { get; init; }

        /// <summary>Pixels that a chassis hovers above the ground.</summary>
        public int Lift { get; init; }

        /// <summary>Height in pixels at which this body sits on any chassis; −1 leaves that to the chassis.</summary>
        public int Sit { get; init; } = -1;

        // How quickly a chassis gathers speed, turns round and brakes, as multiples of the usual.
        public float AccelK { get; init; } = 1;
        public float TurnK { get; init; } = 1;
        public float CoastK { get; init; } = 1;

        /// <summary>Pixels that the robot covers in one cycle of its walk; 0 if its walk has no steps.</summary>
        public float Stride { get; init; }

        /// <summary>Way in which a chassis moves: "legs", "spider", "tracks", "hover" or "wheels".</summary>
        public string Gait { get; init; } = "legs";
    }
}
