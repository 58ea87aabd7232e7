using System.Globalization;

namespace Tarnwel;

/// <summary>Older files keep the second player's purse in the world's record.</summary>
[Serializable]
public sealed class OldSecond
{
    public WorldPart world = new();

    [Serializable]
    public sealed class WorldPart
    {
        /// <summary>Grams in the second player's purse; −1 if the file has no purse here.</summary>
        public float secondGrams = -1;
        public int secondPlanks;
    }

    /// <summary>Moves the purse from a file's text to where it is kept now.</summary>
    public static void Into(string json, SecondSave into)
    {
        var old = Json.Read<OldSecond>(json)?.world;
        if (into == null || !(old?.secondGrams >= 0)) return;
        into.basePlanks = Math.Max(0, into.basePlanks) + Math.Max(0, old.secondPlanks);
        into.baseGrams = Math.Max(0, into.baseGrams) + old.secondGrams;
        string grams = old.secondGrams.ToString("0.##", CultureInfo.InvariantCulture);
        Log.Info($"Сохранение: кошелёк второго из записи прежнего вида — в базу, граммов {grams}, планок {old.secondPlanks}");
    }
}
