namespace Tarnwel;

/// <summary>What the unit designer can put together.</summary>
public static partial class UnitFit
{
    /// <summary>Robots, creatures and wrecks, in a fixed order.</summary>
    [Unbuilt] public static IReadOnlyList<Kit> Kits => [];

    public sealed partial class Kit
    {
        public string Group, Title;
        public List<Axis> Axes = [];

        /// <summary>The shape that the chosen parts make.</summary>
        public Func<Shape> Make;

        /// <summary>Puts the chosen unit into the world at x; none for one that can't be put there.</summary>
        public Action<float> Spawn;
    }

    /// <summary>One choice of a kit, as its chassis.</summary>
    public sealed partial class Axis
    {
        public string Title;
        public List<string> Names;
        public int Index;
    }

    public partial struct Shape
    {
        /// <summary>Sheets.</summary>
        public string Head, Chassis;

        /// <summary>The sheets face the other way.</summary>
        public bool Mirror;
    }
}
