using static Tarnwel.World;

namespace Tarnwel;

/// <summary>Props behind every second place for a wall, and one on the ground where the boss is fought.</summary>
sealed class WallProps(World w)
{
    /// <summary>Maximum pixels from the middle of the boss's ground to its prop.</summary>
    const float ARENA_FAR = 200;

    /// <summary>Pixels by which a prop may miss the wall in front of it.</summary>
    const float GAP = 12;
    const int TRIES = 40;

    public void PlaceArenaProp()
    {
        if (float.IsNaN(ArenaLo)) return;
        var (deck, keptClear, taken) = (w.FreeDeck(), w.LayoutKeys(), w.LandmarkBulks());
        float middle = (ArenaLo + ARENA / 2) * BossSide;
        while (deck.Count > 0)
        {
            int i = SeenDecks.Pick(deck, static kind => kind.Name);
            var shape = PropShape(deck[i]);
            for (float away = 0; away <= ARENA_FAR; away += CaveProps.STEP)
                for (int way = 1; way >= -1; way -= 2)
                {
                    shape.Offset = Maths.Round(middle + away * way);
                    if (!Layout.Fits(shape, keptClear, taken)) continue;
                    Log.Info("Разметчик, фон на месте для боя:" + w.MakeProp(deck[i], shape.Offset, shape, BACK_ORDER));
                    return;
                }
            deck.RemoveAt(i);
        }
        Log.Info("Разметчик, фон на месте для боя: нет места");
    }

    public void PlaceWallProps()
    {
        var deck = w.FreeDeck();
        string line = "";
        for (int side = -1; side <= 1; side += 2)
        {
            var walls = w.Walls.FindAll(wall => wall.Lives() && SideOf(wall.X) == side && wall.Slot >= 0);
            walls.Sort(static (a, b) => Math.Abs(a.X).CompareTo(Math.Abs(b.X)));
            for (int i = SharedRandom.Range(0, 2); i < walls.Count; i += 2)
                line += PlaceOne(deck, walls[i].X) ?? $" стена {Whole(walls[i].X)} — нет места";
        }
        Log.Info("Разметчик, фоны за стенами:" + line);
    }

    /// <summary>Puts a prop behind a wall. Returns its name for the log; null if none fits.</summary>
    string PlaceOne(List<PropKit.Kind> deck, float wallX)
    {
        var (keptClear, taken) = (w.LayoutKeys(), w.LandmarkBulks());
        for (int t = 0; t < TRIES && deck.Count > 0; t++)
        {
            int i = SeenDecks.Pick(deck, static kind => kind.Name);
            var shape = PropShape(deck[i]);
            var places = new List<float>();
            for (float x = wallX - shape.LocalHi - GAP; x <= wallX - shape.LocalLo + GAP; x += CaveProps.STEP)
            {
                // A wall in front of the middle would hide too much of it.
                if (Math.Abs((wallX - x - shape.LocalLo) / Math.Max(shape.Width, 1) - 0.5f) < 0.25f) continue;
                shape.Offset = Maths.Round(x);
                if (Layout.Fits(shape, keptClear, taken)) places.Add(shape.Offset);
            }
            if (places.Count == 0) continue;
            string name = w.MakeProp(deck[i], OneOf(places), shape, Prop.ORDER);
            deck.RemoveAt(i);
            return $"{name} (стена {Whole(wallX)})";
        }
        return null;
    }
}
