namespace Tarnwel;

/// <summary>Decides who may show the creatures' violet: only creatures. All others get the machines' look.</summary>
public static class Infection
{
    /// <summary>Stands for a creature where effects are only shown.</summary>
    public static readonly object Showcase = new();

    [Lasting(Because.ONCE)] static readonly HashSet<(string effect, string owner)> told = [];

    public static bool Of(object owner) =>
        owner == Showcase || owner is Enemy || owner is { } thing && IsInfected(thing.GetType());

    static bool IsInfected(Type type) =>
        type == typeof(Cave) || type == typeof(Cocoon) || type == typeof(RiftBoss) || type == typeof(RiftBolt) ||
        type == typeof(RiftSpit) || type == typeof(RiftPuddle);

    public static bool Allow(object owner, string effect)
    {
        if (Of(owner)) return true;
        string name = owner?.GetType().Name ?? "без владельца";
        if (told.Add((effect, name)))
            Log.Warn($"Фиолетовое не для {name}: эффект «{effect}» — цвет тварей, подменён машинным (Infection, правка №156)");
        return false;
    }

    public static bool Purple(Color c)
    {
        var (h, s, v) = Maths.ToHsv(c);
        return h is > 0.72f and < 0.93f && s > 0.3f && v > 0.25f;
    }

    public static Color Guard(Color c, object owner, string effect) =>
        !Purple(c) || Allow(owner, effect) ? c : Puff.SPARK_COLD.WithAlpha(c.A);
}
