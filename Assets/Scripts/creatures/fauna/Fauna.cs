namespace Tarnwel;

/// <summary>The peaceful animals of a world: a herd on the pasture by day, and lone ones with a lair.</summary>
public sealed partial class Fauna : Component
{
    /// <summary>
    /// Frames of two steps, of grazing and of stooping. Only the first number matters, for how fast the walk is played: sheets
    /// tell their own count.
    /// </summary>
    public const int WALK_FRAMES = 8, GRAZE_FRAMES = 6, STOOP_FRAMES = 12;

    /// <summary>The most grams that an animal has when it first comes out.</summary>
    const float FIRST_FILL = 1.2f;

    public static Fauna I;

    /// <summary>Where a kind of animal is at home.</summary>
    public enum Haunt { Pasture, Woods, Dunes }

    /// <summary>All animals that are out. Some objects may be gone already.</summary>
    public readonly List<Grazer> Beasts = [];

    /// <summary>The animals' settings, which lie among those of the map.</summary>
    public static GameConfig.WorldMapCfg Herd => GameConfig.I.worldMap;

    protected override void OnWake() => I = this;

    public void Tick(float delta)
    {
        if (World.ToolWorld)
        {
            Vacate();
            return;
        }
        var w = World.I.Alive();
        TickLair(woods, delta, w);
        TickLair(dunes, delta, w);
        LetOut(delta, w);
        Meet(w);
        for (int i = Beasts.Count - 1; i >= 0; i--)
        {
            var beast = Beasts[i];
            if (beast.Lives())
            {
                beast.Tick(delta, w);
                if (!beast.Gone) continue;
                NoteGone(beast);
            }
            Remove(i);
        }
    }

    /// <summary>Frightens animals within this many pixels of a noise, but none on its way home or in a den's mouth.</summary>
    public void Spook(float atX, float range)
    {
        foreach (var beast in Beasts)
            if (beast.Lives() && Math.Abs(beast.X - atX) < range) beast.Spook(atX);
    }

    /// <param name="herdSide">Side of the map to which the animal belongs, −1 or 1.</param>
    /// <param name="grams">Energy in its organ.</param>
    public Grazer Spawn(Kind kind, int herdSide, float x, float grams)
    {
        var beast = kind.Make?.Invoke() ?? new SceneObject(kind.Key).Add<Grazer>();
        if (World.I.Lives()) beast.Object.SetParent(World.I.Stage, keepWorld: false);
        beast.Init(herdSide, x, grams, kind);
        Beasts.Add(beast);
        return beast;
    }

    /// <summary>Whether an animal of this haunt is out.</summary>
    public bool AnyOf(Haunt home)
    {
        foreach (var beast in Beasts)
            if (beast.Lives() && beast.kind.Home == home) return true;
        return false;
    }

    void NoteGone(Grazer beast)
    {
        if (LairWith(beast) is { } lair) LairHome(lair, beast);
        else if (beast.Chased) Log.Info($"Фауна: {beast.kind.Key} загнан в нору@{Maths.RoundInt(beast.X)}");
    }

    void Remove(int index)
    {
        if (Beasts[index].Lives()) Beasts[index].Object.Discard();
        Beasts.RemoveAt(index);
    }

    void Vacate()
    {
        due.Clear();
        late.Clear();
        woods.Beast = dunes.Beast = null;
        while (Beasts.Count > 0) Remove(Beasts.Count - 1);
    }
}
