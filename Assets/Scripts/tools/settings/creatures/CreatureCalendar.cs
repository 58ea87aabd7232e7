using System.Reflection;

namespace Tarnwel;

/// <summary>The first night in a biome on which each kind of creature raids. Changes count only once they are saved.</summary>
public static partial class CreatureCalendar
{
    /// <summary>Number of columns, one for each night; the last stands for all later nights too.</summary>
    const int DAYS = 10;

    /// <summary>Title of the settings in EnemyCfg that are edited here: a creature's first night.</summary>
    const string FROM = "Выходит с ночи";

    /// <summary>Moved creatures that aren't saved yet: the first night by the creature's number.</summary>
    [Lasting(Because.TOOL)] static readonly Dictionary<int, int> pending = [];

    public static bool Dirty => pending.Count > 0;

    /// <summary>The creatures in the calendar: those that raids choose from.</summary>
    public static List<Bestiary.Card> Roster() => [.. Bestiary.All.Where(static card => card.FromSol > 0)];

    /// <summary>Returns the night in which a creature stands, from 1 to DAYS.</summary>
    public static int Column(Bestiary.Card c) =>
        pending.TryGetValue(c.Number, out int night) ? night : Math.Clamp(c.FromSol, 1, DAYS);

    /// <summary>Returns the configuration's field for a creature's first night; null if it has none.</summary>
    public static FieldInfo FromField(Bestiary.Card c)
    {
        foreach (var (field, unit) in ConfigFields.Marked<UnitAttribute>(typeof(GameConfig.EnemyCfg)))
            if (unit.Creature == c.Title && field.GetCustomAttribute<ParamAttribute>()?.Title == FROM) return field;
        return null;
    }

    /// <summary>Puts a creature into another night; returns false if that changes nothing.</summary>
    public static bool Move(Bestiary.Card c, int day)
    {
        if (day == Column(c) || FromField(c) == null) return false;
        // Back in its own column, it keeps its first night, which may be later than the last column's.
        pending.Remove(c.Number);
        if (day != Column(c)) pending[c.Number] = Math.Clamp(day, 1, DAYS);
        return true;
    }

    /// <summary>Takes back the moves that aren't saved.</summary>
    public static void Forget() => pending.Clear();

    /// <summary>Writes the moves into the running game and into the file.</summary>
    public static void Save()
    {
        List<(FieldInfo Field, float Night)> moves = [];
        foreach (var card in Bestiary.All)
            if (pending.TryGetValue(card.Number, out int first) && FromField(card) is { } from) moves.Add((from, first));
        Forget();
        if (moves.Count == 0) return;
        GameConfig.ChangeFields(config =>
        {
            foreach (var (field, night) in moves) field.SetValue(config.enemies, night);
        });
    }
}
