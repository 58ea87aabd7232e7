namespace Tarnwel;

// The list of places. A click sends the view there, and a right click the hero.
public static partial class Inspector
{
    /// <summary>Keys of the stored settings that tell whether a list is unfolded: 1, also by default, or 0.</summary>
    const string OPEN_PLACES = "inspector_open_places", OPEN_ROBOTS = "inspector_open_robots";

    /// <param name="Title">The place's name; null for the boss, whose name depends on the biome.</param>
    /// <param name="Tag">
    /// Key of the place's icon on the layout screen; null for the base. The oracle has that of the backpacks, which it gives.
    /// </param>
    /// <param name="At">Returns the place's x; NaN where there is no such place.</param>
    /// <param name="Here">Whether a biome has the place; null to list it in all.</param>
    sealed record Place(string Title, string Tag, Func<World, float> At, Func<BiomeCard, bool> Here = null)
    {
        // Actions for a row's clicks. Rows are filled again and again, so these are only made once.
        public readonly Action GoTo = () => gotoX = Where(At) ?? gotoX;
        public readonly Action BringHero = () => teleportToX = Where(At) ?? teleportToX;

        /// <summary>The place's icon and its colour.</summary>
        public (string, Color) Sign => sign ??= Tag == null ? (I_HOME, HEAD) : LayoutScreen.IconLook(Tag);
        (string, Color)? sign;

        static float? Where(Func<World, float> at)
        {
            float x = World.I.Alive() is { } w ? at(w) : float.NaN;
            return float.IsNaN(x) ? null : x;
        }
    }

    [Lasting(Because.CATALOG)] static readonly Place[] PLACES =
    [
        new("База",                     null,         w => X(w.Hq)),
        new("Дерево",                   "tree",       w => w.Tree.Lives() ? w.Tree.X : float.NaN),
        new("Кузница рюкзаков",         "pack",       w => X(w.Workshop),                         card => card.Derelict),
        new("Институт робототехники",   "institute",  _ => World.InstituteX),
        new("Улей",                     "hive",       _ => World.HiveX),
        new("Плавильня",                "smelter",    _ => World.SmelterX),
        new("Центрифуга",               "carousel",   _ => World.CarouselX),
        new("Лес",                      "forest",     _ => Sight<Forest>()?.X ?? float.NaN,       card => card.Forest),
        new("Стеклодувня",              "glassworks", _ => Sight<Glassworks>()?.X ?? float.NaN,   card => card.Glassworks),
        new("Песочный оракул",          "pack",       _ => X(Sight<SandOracle>()),                card => card.OracleDunes),
        new("Шахта Титана",             "shaft",      _ => Sight<TitanHatch>()?.X ?? float.NaN),
        new("Склад аванпоста",          "depot",      NearestDepot),
        new(null,                       "boss",       _ => World.BossDen?.MouthX ?? float.NaN,    card => card.Boss != null),
    ];

    /// <summary>Types of places that no list of the world holds.</summary>
    [Lasting(Because.CATALOG)] static readonly Type[] SIGHTS =
        [typeof(Forest), typeof(Glassworks), typeof(SandOracle), typeof(TitanHatch)];

    /// <summary>The place that was found of each of these types.</summary>
    [Party] static readonly Component[] sights = new Component[SIGHTS.Length];
    [Lasting(Because.SCRATCH)] static readonly List<Component> seen = [];

    [Lasting(WHY)] static readonly List<(Place place, Label icon, Label text)> placeRows = [];
    [Lasting(WHY)] static bool placesOpen, robotsOpen;

    static readonly Action FOLD_PLACES = () => Fold(OPEN_PLACES), FOLD_ROBOTS = () => Fold(OPEN_ROBOTS);

    static void ReadFolds() => (placesOpen, robotsOpen) = (Prefs.Int(OPEN_PLACES, 1) != 0, Prefs.Int(OPEN_ROBOTS, 1) != 0);

    static void Fold(string key)
    {
        Prefs.Set(key, Prefs.Int(key, 1) != 0 ? 0 : 1);
        Prefs.Save();
        ReadFolds();
        dirty = true;
    }

    static float X(Entity thing) => thing.Lives() ? thing.X : float.NaN;

    static T Sight<T>() where T : Component => sights[Array.IndexOf(SIGHTS, typeof(T))].Alive() as T;

    static void FindSights()
    {
        for (int i = 0; i < SIGHTS.Length; i++)
        {
            if (sights[i].Lives()) continue;
            seen.Clear();
            Scenes.AddAll(seen, SIGHTS[i]);
            sights[i] = seen.Count > 0 ? seen[0] : null;
        }
        seen.Clear();
    }

    static float NearestDepot(World w)
    {
        float hero = w.HeroX, best = float.NaN;
        foreach (var depot in OutpostDepot.All)
            if (depot.Lives() && (float.IsNaN(best) || Math.Abs(depot.X - hero) < Math.Abs(best - hero))) best = depot.X;
        return best;
    }

    static void PlaceList(World w)
    {
        placeRows.Clear();
        Section("Строения", placesOpen, FOLD_PLACES);
        if (!placesOpen) return;
        FindSights();
        foreach (var place in PLACES)
        {
            if (place.Here?.Invoke(Biomes.Current) == false) continue;
            string where = PlaceText(place, w, out string way);
            var (text, icon) = Row(where, icon: way, click: place.GoTo, right: place.BringHero, tag: place.Sign);
            placeRows.Add((place, icon, text));
        }
    }

    static void UpdatePlaces(World w)
    {
        foreach (var (place, icon, text) in placeRows)
        {
            if (!text.Lives()) continue;
            text.Text = PlaceText(place, w, out string way);
            icon.Text = way;
        }
    }

    /// <summary>Returns a place's name. The boss's is that of the end of the map where he lives.</summary>
    static string PlaceName(Place place) => place.Title ?? MapEdge.Find(Biomes.Current.Boss)?.Title ?? "Босс";

    /// <summary>
    /// Tells how far a place is from the hero. way: icon of an arrow to its side, or of a cross if there is no such place.
    /// </summary>
    static string PlaceText(Place place, World w, out string way)
    {
        float away = place.At(w) - w.HeroX;
        way = float.IsNaN(away) ? I_CLOSE : away < 0 ? I_ARROW_L : I_ARROW_R;
        string name = PlaceName(place);
        return float.IsNaN(away) ? name : TextPool.Of($"{name} · {Maths.RoundInt(Math.Abs(away) / 10) * 10} пикс");
    }
}
