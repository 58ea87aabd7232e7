namespace Tarnwel;

public static partial class RobotParts
{
    /// <summary>A head, with the bodies and chassis that go with it. Its points are given from where it sits.</summary>
    public sealed class Head
    {
        public string Title { get; init; }
        public string Sheet { get; init; }

        /// <summary>The role with a body that has none.</summary>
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

        public Vector2 Visor { get; init; }

        /// <summary>Where a miner's rockets leave.</summary>
        public Vector2 Salvo { get; init; }

        /// <summary>The first of a row of pixels that glow with fear.</summary>
        public Vector2 Fear { get; init; }
        public int FearW { get; init; }
    }
}
