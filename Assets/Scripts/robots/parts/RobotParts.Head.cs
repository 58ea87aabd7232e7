namespace Tarnwel;

public static partial class RobotParts
{
    /// <summary>
    /// A head, with the bodies and chassis that go with it. Its points are pixels from the place where the head sits.
    /// </summary>
    public sealed class Head
    {
        public string Title { get; init; }
        public string Sheet { get; init; }

        /// <summary>The robot's role if its body gives none.</summary>
        public Robot.Role Job { get; init; }

        public List<Part> Bodies { get; init; }
        public List<Part> Chassis { get; init; }

        public bool HasLamp { get; private init; }
        public Vector2 Lamp
        {
            get;
            init
            {
                field = value;
                HasLamp = true;
            }
        }

        /// <summary>Place from which builders and repairmen beam.</summary>
        public Vector2 Visor { get; init; }

        /// <summary>Place from which a miner's darts fly.</summary>
        public Vector2 Salvo { get; init; }

        /// <summary>First pixel of the row that glows red when the robot is afraid. FearW is its length; 0 if there is none.</summary>
        public Vector2 Fear { get; init; }
        public int FearW { get; init; }
    }
}
