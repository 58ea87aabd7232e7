using System.Reflection;

namespace Tarnwel;

// A card for each creature, with its own values.
public sealed partial class SettingsMenu
{
    /// <summary>Key of a preference. Morrowgate is the game's name in files.</summary>
    const string UNITS_PREF = "Morrowgate.EnemiesUnitsShown";

    /// <summary>The height of a card's head, and of a folded card.</summary>
    const float UNIT_HEAD_H = 48, UNIT_SHUT_H = 50;

    /// <summary>Space between the two columns of cards, and beside them.</summary>
    const float UNIT_COL_GAP = 12, UNIT_SIDE = 12;

    /// <summary>The titles of the creatures whose cards are unfolded.</summary>
    [Lasting(Because.TOOL)] static readonly HashSet<string> openUnits = [];

    /// <summary>The biomes whose creatures are shown; all when empty.</summary>
    [Lasting(Because.TOOL)] static readonly HashSet<int> unitBiomes = [];

    /// <summary>The values of which the log already says that the unit designer doesn't know their creature.</summary>
    [Lasting(Because.ONCE)] static readonly HashSet<string> warnedUnits = [];

    /// <summary>Whether the creatures' page shows the cards instead of the common values.</summary>
    public static bool EnemiesUnitsShown
    {
        get => Prefs.Int(UNITS_PREF) == 1;
        set => KeepSwitch(UNITS_PREF, value);
    }

    /// <summary>Whether the cards are sorted by the creatures' names, and not by their numbers.</summary>
    public static bool UnitsByName => GameConfig.I.game.enemiesByName > 0.5f;
    static Color UNIT_BLOCK => ColorField.ToColor(GameConfig.I.game.blockColor);

    static void KeepSwitch(string pref, bool on)
    {
        Prefs.Set(pref, on ? 1 : 0);
        Prefs.Save();
    }

    /// <summary>The creatures in the order of their cards: by name, or by number, with those that have none last.</summary>
    static List<UnitFit.Kit> CreatureKits()
    {
        var kits = UnitFit.Kits.Where(static kit => kit.Group == UnitFit.CREATURES);
        if (UnitsByName) return [.. kits.OrderBy(static kit => kit.Title, StringComparer.CurrentCultureIgnoreCase)];
        return [.. kits.OrderBy(Number)];

        static int Number(UnitFit.Kit kit) => Bestiary.All.LastOrDefault(card => card.Title == kit.Title)?.Number ?? int.MaxValue;
    }

    /// <summary>Whether a value stands on a creature's card.</summary>
    static bool IsUnitParam(FieldInfo f)
    {
        if (f.GetCustomAttribute<UnitAttribute>() is not { } unit) return false;
        foreach (var kit in UnitFit.Kits)
            if (kit.Group == UnitFit.CREATURES && kit.Title == unit.Creature) return true;
        if (warnedUnits.Add(f.Name))
        {
            string cause = $"параметр {f.Name} помечен тварью «{unit.Creature}», а такой твари в конструкторе юнитов нет";
            Log.Error($"Настройки: {cause} — строка показана на «Общих»");
        }
        return false;
    }

    /// <summary>Builds the filter and the cards below a height of the page; returns the height at which they end.</summary>
    float UnitBoard(UiObject parent, object values, object defaults, object launched, float y)
    {
        const float UNIT_BLOCK_GAP = 18;
        // A search result must show its card.
        if (jumpField?.GetCustomAttribute<UnitAttribute>() is { } wanted && !UnitShown(wanted.Creature)) unitBiomes.Clear();
        y = UnitFilter(parent, y);
        List<UnitFolds.Fold> folds = [];
        var wide = geo;
        geo = NarrowRow;
        try
        {
            foreach (var kit in CreatureKits())
                if (UnitShown(kit.Title)) folds.Add(UnitCard(parent, kit, folds, new(values, defaults, launched), y));
        }
        finally
        {
            geo = wide;
        }
        for (int i = 0; i < folds.Count; i++) folds[i].Right = i >= (folds.Count + 1) / 2;
        var board = new UiObject("unitFolds", parent).Add<UnitFolds>();
        return board.Init(folds, parent, y - 4, UNIT_BLOCK_GAP, UNIT_COL_GAP, UNIT_SIDE);
    }

    /// <summary>The section's live values, the usual ones, and those from before the first look into the settings.</summary>
    readonly record struct UnitValues(object Live, object Usual, object Launched);

    UnitFolds.Fold UnitCard(UiObject parent, UnitFit.Kit kit, List<UnitFolds.Fold> folds, UnitValues from, float top)
    {
        const float MARKS_ROOM = 20, END = 6;
        var card = Panel(parent, "unit_" + kit.Title, UNIT_BLOCK);
        // UnitFolds places the card later, but the rows' hints wrap by its width, that of a column.
        Fill(card, TOP_LEFT, new(0.5f, 1), new(UNIT_SIDE, top - UNIT_SHUT_H), new(-UNIT_COL_GAP / 2, top));
        // Marks beside the rows reach out of the card on the left.
        card.Add<ClipMask>().Padding = new(-MARKS_ROOM, 0, 0, 0);
        bool open = openUnits.Contains(kit.Title);
        var fold = new UnitFolds.Fold { Card = card, Title = kit.Title, Open = open, K = open ? 1 : 0, Shut = UNIT_SHUT_H };

        var fields = ConfigFields.Of(typeof(GameConfig.EnemyCfg));
        float y = UnitHead(card, kit, from.Live, fields,
            () => FoldUnit(fold, !fold.Open), () => FoldUnits(folds), out fold.Chevron);
        foreach (var field in fields)
        {
            bool hasRow = OnCard(field, kit.Title) && !field.Has<HomesAttribute>() && RangePair.FromOf(field) == null;
            if (!hasRow || field.GetCustomAttribute<ParamAttribute>() is not { } param) continue;
            y = ParamRow(card, field, param, from.Live, from.Usual, from.Launched, y);
        }

        fold.Full = END - y;
        return fold;
    }

    static bool OnCard(FieldInfo f, string creature) => f.GetCustomAttribute<UnitAttribute>()?.Creature == creature;

    static void FoldUnit(UnitFolds.Fold fold, bool open)
    {
        fold.Open = open;
        if (open) openUnits.Add(fold.Title);
        else openUnits.Remove(fold.Title);
    }

    /// <summary>Shuts all cards, or opens them all if none is open.</summary>
    static void FoldUnits(List<UnitFolds.Fold> folds)
    {
        bool open = !folds.Exists(static fold => fold.Open);
        foreach (var fold in folds) FoldUnit(fold, open);
    }

    float UnitFilter(UiObject parent, float y)
    {
        const float HEIGHT = 26, LEFT_ROOM = 12;
        var strip = Panel(parent, "unitFilter", CLEAR);
        Fill(strip, TOP_LEFT, TOP_RIGHT, new(0, y - HEIGHT), new(0, y));
        CreaturePicker.BiomeChips(strip, unitBiomes, LEFT, LEFT_ROOM, y: 0, Rebuild);
        return y - HEIGHT;
    }

    /// <summary>Whether a creature's card is shown: the filter lets those without a number always pass.</summary>
    static bool UnitShown(string creature) =>
        CreaturePicker.Shows(unitBiomes, Bestiary.All.FirstOrDefault(card => card.Title == creature));
}
