namespace Tarnwel;

/// <summary>The kinds of hostile creatures, without the bosses, under one numbering. Two catalogs describe them.</summary>
public static class Bestiary
{
    /// <summary>One kind of creature, from either catalog.</summary>
    public sealed class Card(RaidKind kind)
    {
        public int Number => kind.Number;
        public string Title => kind.Title;

        /// <summary>The name of the creature's class.</summary>
        public string English => kind.Class?.Name;

        public Func<Enemy> Make => kind.Make;

        /// <summary>The kind itself, in the catalog that has it; the other one is null.</summary>
        public AlienParts.Kind Alien => kind as AlienParts.Kind;
        public BeastParts.Kind Beast => kind as BeastParts.Kind;

        /// <summary>The first night in a biome on which the kind may come, from 1; 0 for one that raids never choose.</summary>
        public int FromSol => kind.FromSol;

        public bool LivesOn(BiomeCard biome) => kind.LivesOn(biome);

        internal Type Class => kind.Class;
    }

    [Lasting(Because.CACHE)]
    static Card[] all;

    [Lasting(Because.CACHE)]
    static readonly Dictionary<Type, int> byClass = [];

    public static IReadOnlyList<Card> All => all ??=
    [
        .. from kind in Kinds
           where kind.Number >= 1 && kind.Make != null
           orderby kind.Number
           select new Card(kind),
    ];

    /// <summary>Every kind of both catalogs, those without a number too.</summary>
    static IEnumerable<RaidKind> Kinds => [.. AlienParts.Kinds, .. BeastParts.Kinds];

    /// <summary>Returns the card of a number as settings hold it, or null.</summary>
    public static Card Of(float number)
    {
        int whole = Maths.RoundInt(number);
        for (int i = 0; i < All.Count && whole >= 1; i++)
            if (All[i].Number == whole) return All[i];
        return null;
    }

    /// <summary>Returns the number of a creature's class; 0 if it has no card.</summary>
    public static int NumberOf(Type type)
    {
        if (type == null) return 0;
        return byClass.TryGetValue(type, out int number) ? number : byClass[type] = Find(type);

        // This search has a function of its own: written in place, its lambda would allocate memory even for a known number.
        static int Find(Type type) => All.LastOrDefault(card => card.Class == type)?.Number ?? 0;
    }

    /// <summary>Title of the creature with this number, as a player reads it; below 1 it says that there is none.</summary>
    public static string TitleOf(float number)
    {
        int whole = Maths.RoundInt(number);
        return whole < 1 ? "никто" : Of(whole)?.Title ?? "№" + whole;
    }

    /// <summary>Complains about kinds that lack or share a name or number, and built-in settings that name no kind.</summary>
    public static void Check()
    {
        CheckKinds(Kinds);
        var builtIn = new GameConfig();
        // A box is an object that holds a section's settings: there may be one for each biome.
        foreach (var section in ConfigFields.Sections)
            foreach (var (_, box) in BiomeSectionAttribute.Boxes(section, builtIn))
                CheckNumbers(section.Name, box);
    }

    internal static void CheckKinds(IEnumerable<RaidKind> kinds)
    {
        var names = new HashSet<string>();
        var numbers = new Dictionary<int, string>();
        foreach (var (title, number, english) in kinds.Select(kind => (kind.Title, kind.Number, kind.Class?.Name)))
        {
            if (english == null) Log.Error($"Твари: у «{title}» нет класса — допиши .Born<…>() в строке каталога");
            if (!names.Add(title.ToLowerInvariant()))
                Log.Error($"Твари: имя «{title}» уже есть у другого вида — имена не повторяются");
            if (english != null && !names.Add("en:" + english.ToLowerInvariant()))
                Log.Error($"Твари: английское имя «{english}» уже есть у другого вида — имена не повторяются");
            if (number < 1) Log.Error($"Твари: у «{title}» нет номера в общей базе — допиши .Num(…) в строке каталога");
            else if (!numbers.TryAdd(number, title))
                Log.Error($"Твари: номер {number} и у «{numbers[number]}», и у «{title}» — номера не повторяются");
        }
    }

    internal static void CheckNumbers(string section, object box)
    {
        foreach (var (field, _) in ConfigFields.Marked<CreatureAttribute>(box.GetType()))
            foreach (int number in Numbers(field.GetValue(box), CreatureList.Stride(field)))
                if (number != 0 && Of(number) == null)
                    Log.Error($"Твари: в настройке «{field.Name}» раздела «{section}» номер {number}, " +
                              "а такого вида в общей базе нет");
    }

    static IEnumerable<int> Numbers(object value, int stride) => value switch
    {
        float number => [Maths.RoundInt(number)],
        float[] list => Enumerable.Range(0, CreatureList.Count(list, stride)).Select(i => CreatureList.KindAt(list, i, stride)),
        _ => [],
    };
}
