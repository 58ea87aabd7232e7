using System.Globalization;

namespace Tarnwel;

/// <summary>
/// Props on the empty test ground, the hero among them for scale. As many come at a time as the view holds, each lot by day and
/// then by night; the last lot stays.
/// </summary>
public sealed class PropShow : Component
{
    /// <summary>Pixels between two props, and width that is kept free for the hero.</summary>
    const float GAP = 40, HERO_ROOM = 70;

    /// <summary>Seconds that a lot stands by day, and again by night.</summary>
    const float SECONDS = 6;

    /// <summary>Hours of the sky's clock, which counts 1 for a day and 1 for a night.</summary>
    const float NOON = 0.5f, MIDNIGHT = 1.5f;

    readonly Queue<PropKit.Kind> coming = new();
    readonly List<Prop> row = [];
    World w;

    /// <summary>The hour that the sky shows. At MIDNIGHT a lot has been seen, so the first one comes at once.</summary>
    float hour = MIDNIGHT;

    /// <summary>Seconds until the hour changes.</summary>
    float left;

    /// <summary>Number of the present lot, from 1.</summary>
    int lot;

    public void Init(World world, string names)
    {
        w = world;
        foreach (string name in names.Split(',', StringSplitOptions.TrimEntries))
            foreach (var kind in Named(name)) coming.Enqueue(kind);
    }

    /// <summary>Returns the prop that has this name, or all props of the biome or zone that has it.</summary>
    static IEnumerable<PropKit.Kind> Named(string name)
    {
        var kind = PropKit.Find(name);
        if (kind.Name == name) return [kind];
        var all = PropKit.Of(name);
        if (all.Count == 0) Log.Error($"--propshow: нет штучного фона «{name}»");
        return all;
    }

    protected override void OnFrame()
    {
        if (w.LoadVisible || (left -= Time.Delta) > 0) return;
        left = SECONDS;
        if (hour == MIDNIGHT && coming.Count > 0) LayRow();
        hour = hour == NOON ? MIDNIGHT : NOON;
        w.SkyClock(hour);
        Log.Info($"--propshow: ряд {lot}, {(hour == NOON ? "день" : "ночь")}, ещё {coming.Count}");
    }

    void LayRow()
    {
        lot++;
        foreach (var prop in row) prop.Object.Discard();
        row.Clear();
        var kinds = new List<PropKit.Kind>();
        float wide = HERO_ROOM;
        while (coming.TryPeek(out var next) && (kinds.Count == 0 || wide + next.Width + GAP < 2 * w.ViewHalf))
        {
            kinds.Add(coming.Dequeue());
            wide += next.Width + GAP;
        }

        float x = -wide / 2, heroAt = float.NaN;
        foreach (var kind in kinds)
        {
            float half = (kind.Width + GAP) / 2;
            if (float.IsNaN(heroAt) && x + half > -HERO_ROOM / 2)
            {
                heroAt = x + HERO_ROOM / 2;
                x += HERO_ROOM;
            }
            Stand(kind, x + half);
            x += 2 * half;
        }
        w.BringHero(float.IsNaN(heroAt) ? x + HERO_ROOM / 2 : heroAt);
    }

    void Stand(PropKit.Kind kind, float x)
    {
        var prop = new SceneObject(nameof(Prop), w.Stage).Add<Prop>();
        prop.Init(kind.Name, x, Pallor.Props, Prop.ORDER);
        row.Add(prop);
        Log.Info($"--propshow: {kind.Name}@{prop.X}, ширина {kind.Width.ToString(CultureInfo.InvariantCulture)}");
    }
}
