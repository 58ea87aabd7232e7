using System.Collections;
using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// The strange things on both sides of each cave. They sink into the ground when an outpost takes the place of the fallen cave.
/// </summary>
sealed class CaveProps(World w)
{
    /// <summary>Pixels from a cave within which props belong to it.</summary>
    const float REACH = 720;

    /// <summary>Seconds in which the props of a fallen cave sink and fade, and pixels by which they sink.</summary>
    const float CAVE_PROPS_FADE = 8, CAVE_PROPS_SINK = 100;

    /// <summary>Pixels from a cave within which a place for its prop is looked for.</summary>
    const float FAR = 420;

    /// <summary>Pixels beyond the first free place within which the prop's place is chosen at random.</summary>
    const float SPREAD = 40;

    /// <summary>Pixels from a cave's middle at which its side begins; negative, as a prop may reach over the middle.</summary>
    const float INNER = -60;

    /// <summary>Pixels between two places that are tried.</summary>
    public const float STEP = 4;

    /// <summary>Removes the props around a cave, and its sign. Once the world is shown, they sink and fade first.</summary>
    public void DropCaveProps(float caveX)
    {
        for (int i = w.props.Count - 1; i >= 0; i--)
        {
            var prop = w.props[i];
            if (!prop.Lives() || Math.Abs(prop.X - caveX) >= REACH) continue;
            var kind = PropKit.Find(prop.Kind);
            if (kind.Zone != CAVE_ZONE) continue;
            w.props.RemoveAt(i);
            int bulk = w.propBulks.FindIndex(b => b.Prop && b.Title == kind.Title && Maths.Near(b.Offset, prop.X));
            if (bulk >= 0) w.propBulks.RemoveAt(bulk);
            prop.StopBiting();
            Drop(prop.Object);
        }
        if (CaveSign.All.Find(sign => Math.Abs(sign.X - caveX) < REACH) is not { } sign) return;
        // Whoever has brought a cave down needs none of the signs any more.
        CaveSign.EndAll();
        Drop(sign.Object);
    }

    void Drop(SceneObject thing)
    {
        if (w.Shown) w.StartRoutine(Fade(thing));
        else thing.Discard();
    }

    static IEnumerator Fade(SceneObject thing)
    {
        var start = thing.Position;
        var parts = thing.GetAll<SpriteRenderer>(inactiveToo: true);
        var colors = Array.ConvertAll(parts, part => part.Color);
        for (float t = 0; thing.Lives(); t += Time.Delta)
        {
            float k = Ease.Smooth(t / CAVE_PROPS_FADE);
            thing.Position = start - new Vector2(0, k * CAVE_PROPS_SINK);
            for (int i = 0; i < parts.Length; i++)
                if (parts[i].Lives()) parts[i].Color = colors[i].WithAlpha(colors[i].A * (1 - k));
            if (t >= CAVE_PROPS_FADE) thing.Discard();
            yield return null;
        }
    }

    public void Restore(List<PropSave> saved)
    {
        string line = "";
        foreach (var known in saved)
        {
            var kind = PropKit.Find(known.kind);
            if (kind.Name == known.kind && kind.Zone == CAVE_ZONE)
                line += w.MakeProp(kind, known.x, Shape(kind), Prop.ORDER);
        }
        Log.Info("Разметчик, фоны у пещер:" + line);
    }

    /// <summary>Silhouette of a cave's prop. Cocoons may hang in front of it, too.</summary>
    static Layout.Bulk Shape(PropKit.Kind kind) => PropShape(kind, Layout.Find(nameof(Cocoon)).Title);

    public void PlaceCaveProps()
    {
        var deck = new List<PropKit.Kind>();
        string line = "";
        foreach (var cave in w.Caves)
        {
            if (!cave.Lives() || OutpostAt(cave.X)) continue;
            for (int way = -1; way <= 1; way += 2)
            {
                if (deck.Count == 0) deck.AddRange(PropKit.Kinds.Where(static kind => kind.Zone == CAVE_ZONE));
                if (deck.Count > 0 && !HasOne(cave.X, way)) line += PlaceOne(deck, cave.X, way);
            }
        }
        Log.Info("Разметчик, фоны у пещер:" + line);
    }

    static bool OutpostAt(float x) => Outpost.All.Exists(post => post.Lives() && Math.Abs(post.X - x) < 1);

    /// <summary>Whether a cave has a prop on this side: −1 is left, 1 is right.</summary>
    bool HasOne(float cave, int way) => w.props.Exists(prop => prop.Lives() && PropKit.Find(prop.Kind).Zone == CAVE_ZONE &&
        (prop.X - cave) * way > INNER && (prop.X - cave) * way < REACH);

    /// <summary>Moves a prop from the deck to one side of a cave, if there is room; returns words about it for the log.</summary>
    string PlaceOne(List<PropKit.Kind> deck, float cave, int way)
    {
        var (windows, taken) = (w.LayoutKeys(), w.LandmarkBulks());
        for (int tries = 2 * deck.Count; tries > 0; tries--)
        {
            int i = SeenDecks.Pick(deck, static kind => kind.Name);
            var shape = Shape(deck[i]);
            var places = new List<float>();
            float end = FAR;
            for (float away = 0; away <= end; away += STEP)
            {
                shape.Offset = Maths.Round(cave + away * way);
                if (!Layout.Fits(shape, windows, taken)) continue;
                if (places.Count == 0) end = Math.Min(end, away + SPREAD);
                places.Add(shape.Offset);
            }
            if (places.Count == 0) continue;
            float x = OneOf(places);
            string name = w.MakeProp(deck[i], x, shape, BACK_ORDER);
            deck.RemoveAt(i);
            return $"{name} ({Whole(Math.Abs(x - cave))} от пещеры)";
        }
        return $" бок пещеры {Whole(cave)} {SideWord(way)} — нет места";
    }
}
