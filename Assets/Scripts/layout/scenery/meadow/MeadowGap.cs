namespace Tarnwel;

/// <summary>Gaps that the meadow leaves under ore, wrecks and whatever else stands in front of the heroes, so as not to hide it.</summary>
public static class MeadowGap
{
    /// <summary>Maximum pixels between the ground and a thing that counts as standing on it.</summary>
    const float ON_GROUND = 4;

    /// <summary>Pixels outside a view up to which things count.</summary>
    const float VIEW_PAD = 300;

    [Party] static readonly List<Entity> things = [];
    [Party] static readonly List<(float lo, float hi)> spans = [], views = [];

    /// <summary>The frame for which the spans were found; −1 when they must be found again.</summary>
    [Party] static int spanFrame = -1;

    /// <summary>Adds a thing to those under which the meadow leaves a gap, unless it roams.</summary>
    public static void Note(Entity e)
    {
        if (!e.Lives() || e.Roams || things.Contains(e)) return;
        things.RemoveAll(static thing => !thing.Lives());
        things.Add(e);
    }

    /// <summary>Forgets the stretches that were in view.</summary>
    public static void ViewsClear()
    {
        views.Clear();
        spanFrame = -1;
    }

    /// <summary>Notes a stretch that is in view. Only things near one get gaps; with none noted, all do.</summary>
    public static void View(float lo, float hi)
    {
        views.Add((lo - VIEW_PAD, hi + VIEW_PAD));
        spanFrame = -1;
    }

    /// <summary>Whether the meadow leaves a gap anywhere between these two places.</summary>
    public static bool Covers(float x0, float x1)
    {
        foreach (var (lo, hi) in Spans())
            if (x1 > lo && x0 < hi) return true;
        return false;
    }

    static bool InView(float x)
    {
        foreach (var (lo, hi) in views)
            if (lo <= x && x <= hi) return true;
        return views.Count == 0;
    }

    static List<(float lo, float hi)> Spans()
    {
        if (spanFrame == Time.Frame) return spans;
        spanFrame = Time.Frame;
        spans.Clear();
        for (int i = things.Count - 1; i >= 0; i--)
        {
            var thing = things[i];
            if (!thing.Lives()) things.RemoveAt(i);
            // While a test stand is open, the world's things still lie at their places, but hidden.
            else if (thing.IsFront && thing.Object.ActiveInTree && InView(thing.X) &&
                     Tex.InkRect(thing.Spr) is { Y: <= ON_GROUND } ink)
                spans.Add((ink.X, ink.X + ink.W));
        }
        return spans;
    }
}
