namespace Tarnwel;

/// <summary>
/// Plans the ruined houses behind the ground: a list of modules, each with its place. A house depends only on its seed, and no
/// picture is needed to plan it. Places are pixels from the house's middle and up from the ground. Parties save its seed only:
/// raise <see cref="Backdrop.PLAN"/> when a seed gives another house than before, also by another order of random numbers.
/// </summary>
public static partial class BackdropBuilder
{
    /// <summary>Layers of a house: its walls, what stands on its roofs, and what hangs from its walls.</summary>
    public const int LAYER_BODY = 0, LAYER_CLUTTER = 1, LAYER_HANG = 2;

    /// <summary>Number of different pictures of a spire's storey and of its crown.</summary>
    const int SPIRE_VARIANTS = 7, SPIRE_CROWNS = 3;

    /// <summary>Half the width in pixels of a spire's door, and of its foot.</summary>
    const int SPIRE_DOOR = 12, SPIRE_FOOT = 76;

    /// <summary>Widths in pixels of a spire's sections, from the ground up. Each has one to four storeys.</summary>
    static readonly int[] SPIRE_W = [88, 80, 72, 64, 56];

    /// <summary>A module in its place.</summary>
    /// <param name="Left">Pixels from the house's middle to the part's left edge.</param>
    /// <param name="Dim">How far the part is darkened, 0 to 1.</param>
    public readonly record struct Part(string Sheet, int Frame, int Left, int Bottom, int Layer, float Dim);

    /// <summary>A house. Later parts lie over earlier ones of their layer.</summary>
    public sealed class Plan
    {
        public readonly List<Part> Parts = [];

        /// <summary>Both ends of the house at the ground, from its middle, and its height, in pixels.</summary>
        public int FootLeft, FootRight, Height;

        /// <summary>Half the width of the doorway, in which only low rubble lies.</summary>
        public int Door;

        public void Add(string module, int frame, int left, int bottom, int layer = LAYER_BODY, float dim = 0) =>
            Parts.Add(new("bk_" + module, frame, left, bottom, layer, dim));
    }

    public static BackdropKitData.Module Mod(string name) => BackdropKitData.All[name];

    /// <summary>A tower that narrows from section to section, with a ring between two of them and a crown on top.</summary>
    public static Plan Spire(int seed)
    {
        var rnd = new Random(seed);
        var plan = new Plan { Door = SPIRE_DOOR, FootLeft = -SPIRE_FOOT, FootRight = SPIRE_FOOT };
        Stack("spire_plinth", frame: 0);
        for (int section = 0; section < SPIRE_W.Length; section++)
        {
            if (section > 0) Stack("spire_ring", frame: section - 1);
            int last = -1;
            for (int floors = Within(rnd, 1, 4); floors > 0; floors--)
            {
                int frame;
                do frame = rnd.Next(SPIRE_VARIANTS);
                while (frame == last);
                Stack("spire_floor_" + SPIRE_W[section], last = frame);
            }
        }
        Stack("spire_crown", rnd.Next(SPIRE_CROWNS));
        return plan;

        void Stack(string name, int frame)
        {
            var module = Mod(name);
            plan.Add(name, frame, left: -(module.W / 2), bottom: plan.Height);
            plan.Height += module.H;
        }
    }

    static T Pick<T>(Random rnd, IReadOnlyList<T> list) => list[rnd.Next(list.Count)];

    /// <summary>Returns a random whole number from lo to hi, both included.</summary>
    static int Within(Random rnd, int lo, int hi) => rnd.Next(lo, hi + 1);

    static string Weighted(Random rnd, (string name, int weight)[] pool)
    {
        double left = rnd.NextDouble() * pool.Sum(static one => one.weight);
        foreach (var (name, weight) in pool)
            if ((left -= weight) <= 0) return name;
        return pool[^1].name;
    }
}
