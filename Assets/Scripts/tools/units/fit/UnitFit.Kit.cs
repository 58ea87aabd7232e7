namespace Tarnwel;

public static partial class UnitFit
{
    /// <summary>An entry in the unit designer's list: units that are put together from one set of parts.</summary>
    public sealed class Kit
    {
        public string Group, Title;
        public List<Axis> Axes = [];

        /// <summary>The choice that gives the unit its body; some have none.</summary>
        public Axis Body;

        /// <summary>The shape that the chosen parts make.</summary>
        public Func<Shape> Make;

        /// <summary>Puts the chosen unit into the world at x; null for units that can't be put there.</summary>
        public Action<float> Spawn;

        /// <summary>True for the robots that the factory builds.</summary>
        public bool Robot;

        public Axis Add(string title, IEnumerable<string> names)
        {
            var axis = new Axis { Title = title, Names = [.. names] };
            Axes.Add(axis);
            return axis;
        }

        /// <summary>Spawns a unit with other parts than the chosen ones, which stay chosen.</summary>
        /// <param name="part">Returns the number of the part for each choice.</param>
        public void SpawnWith(Func<Axis, int> part, float x)
        {
            int[] chosen = [.. Axes.Select(static axis => axis.Index)];
            foreach (var axis in Axes) axis.Index = part(axis);
            Spawn(x);
            for (int i = 0; i < chosen.Length; i++) Axes[i].Index = chosen[i];
        }
    }

    /// <summary>One of the choices that make up a unit, such as that of its chassis.</summary>
    public sealed class Axis
    {
        public string Title;
        public List<string> Names;

        /// <summary>Number of the chosen one in <see cref="Names"/>.</summary>
        public int Index;

        /// <summary>Indices in Names, in the order in which the names are shown; null if they keep their own order.</summary>
        public List<int> Slots;

        /// <summary>A colour for each place of <see cref="Slots"/>; null without them.</summary>
        public List<Color> Tints;

        /// <summary>For each name the gait or the sheet by which ChassisIcons finds its icon; null without icons.</summary>
        public List<string> Icons;

        public int Count => Names.Count;
        public string Current => Count == 0 ? "" : Names[Math.Clamp(Index, 0, Count - 1)];

        /// <summary>Takes the next name (1) or the previous one (−1) of <see cref="Names"/>, whatever order Slots shows.</summary>
        public void Step(int dir)
        {
            if (Count > 0) Index = Wrap(Index + dir, Count);
        }

        /// <summary>Returns the item of a list at the chosen place.</summary>
        public T Pick<T>(IReadOnlyList<T> from) => from[Math.Clamp(Index, 0, from.Count - 1)];
    }

    /// <summary>Adds an empty entry to the unit designer's list.</summary>
    static Kit AddKit(string group, string title)
    {
        var kit = new Kit { Group = group, Title = title };
        kits.Add(kit);
        return kit;
    }
}
