namespace Tarnwel;

/// <summary>What the bot has seen of the world, as a player could, unless SeeAll is set.</summary>
public sealed partial class BotEyes(bool seeAll)
{
    /// <summary>A thing as it was when last seen.</summary>
    public sealed class Seen
    {
        public Entity Thing;

        /// <summary>Word by which the brain knows what sort of thing it is, such as "wall".</summary>
        public string Kind;

        /// <summary>X of the thing's antenna, to which a beam links, or its own without one.</summary>
        public float X;

        /// <summary>Game time at which the thing was last seen.</summary>
        public float At;

        /// <summary>Whether the thing could take energy when it was last seen, and whether it could give some.</summary>
        public bool Accepts, Supplies;
    }

    /// <summary>Width in pixels of the stretches in which ground counts as explored.</summary>
    const float BIN = 100;

    /// <summary>Width of the bot's view by its height, whatever the window's is.</summary>
    const float ASPECT = 16f / 9;

    /// <summary>Pixels: the least and the greatest half of the view's width.</summary>
    const float LEAST_HALF = 180, MOST_HALF = 1200;

    /// <summary>Whether the bot also knows what hasn't been on its screen (--bot-see-all).</summary>
    public readonly bool SeeAll = seeAll;

    /// <summary>Everything that has been seen, in the order in which it was first seen.</summary>
    public readonly List<Seen> Memory = [];
    public readonly List<Enemy> EnemiesInView = [];

    /// <summary>The entries of <see cref="Memory"/>.</summary>
    readonly Dictionary<Entity, Seen> byThing = [];

    /// <summary>Numbers of the stretches that have been seen.</summary>
    readonly HashSet<int> explored = [];

    /// <summary>X of the left and of the right edge of the view.</summary>
    public float Left { get; private set; }
    public float Right { get; private set; }

    public bool Knows(Entity e) => e.Lives() && byThing.ContainsKey(e);

    /// <summary>Whether the bot sees what is at x; with SeeAll that is everything, wherever the view is.</summary>
    public bool InView(float x) => SeeAll || x >= Left && x <= Right;
    public bool Explored(float x) => explored.Contains(BinOf(x));

    /// <summary>Returns the middle of the nearest stretch that hasn't been seen, or NaN if there is none.</summary>
    public float Unexplored(float from, float min, float max)
    {
        float best = float.NaN;
        for (int bin = BinOf(min); bin <= BinOf(max); bin++)
        {
            float x = (bin + 0.5f) * BIN;
            if (!explored.Contains(bin) && (float.IsNaN(best) || Math.Abs(x - from) < Math.Abs(best - from))) best = x;
        }
        return best;
    }

    public void Look(World w, float now)
    {
        float half = Math.Clamp(Camera.Main is { } cam ? cam.HalfHeight * ASPECT : w.ViewHalf, LEAST_HALF, MOST_HALF);
        (Left, Right) = (w.ViewX - half, w.ViewX + half);
        for (int bin = BinOf(Left); bin <= BinOf(Right); bin++) explored.Add(bin);
        NoteThings(w, now);
        Forget();
        EnemiesInView.Clear();
        foreach (var enemy in w.Enemies)
            if (Present(enemy) && InView(enemy.X)) EnemiesInView.Add(enemy);
    }

    /// <summary>Whether a thing exists and is in play.</summary>
    public static bool Present(Entity e) => e.Lives() && e.Object.ActiveInTree;

    static int BinOf(float x) => Maths.FloorInt(x / BIN);

    /// <summary>Drops things that don't exist any more, and hidden ones once their place is in view.</summary>
    void Forget()
    {
        for (int i = Memory.Count - 1; i >= 0; i--)
        {
            var seen = Memory[i];
            if (Present(seen.Thing) || seen.Thing.Lives() && !InView(seen.X)) continue;
            byThing.Remove(seen.Thing);
            Memory.RemoveAt(i);
        }
    }
}
