namespace Tarnwel;

public static partial class RobotParts
{
    public enum Weapon { None, MachineGun, Rockets, Laser }

    /// <summary>A body or a chassis.</summary>
    public sealed class Part
    {
        public string Title { get; init; }
        public string Sheet { get; init; }

        /// <summary>The role that a body gives.</summary>
        public Robot.Role Job { get; init; }

        public Weapon Arm { get; init; }

        /// <summary>How far it shoots, and the seconds between two bursts; 0 for what the settings say.</summary>
        public float Range { get; init; }
        public float Interval { get; init; }
        public float Damage { get; init; }

        /// <summary>Shots in a burst.</summary>
        public int Burst { get; init; } = 1;

        /// <summary>Where the next part sits on this one: its height, and how far aside.</summary>
        public int Mount { get; init; }
        public int Side { get; init; }

        /// <summary>How far a chassis stands above the ground.</summary>
        public int Lift { get; init; }

        /// <summary>The height at which a body sits on any chassis; −1 leaves it to the chassis.</summary>
        public int Sit { get; init; } = -1;

        // How a chassis takes speed, turns round and rolls out.
        public float AccelK { get; init; } = 1;
        public float TurnK { get; init; } = 1;
        public float CoastK { get; init; } = 1;

        /// <summary>The ground that one walk cycle covers; 0 for none.</summary>
        public float Stride { get; init; }

        /// <summary>"legs", "spider", "tracks", "hover" or "wheels".</summary>
        public string Gait { get; init; } = "legs";
    }
}
