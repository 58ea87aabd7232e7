namespace Tarnwel;

/// <summary>Keeps the creatures' violet for creatures. Effects of anything else get the machines' colours.</summary>
public static class Infection
{
    /// <summary>Owner of the effects that the tool for effects shows. It counts as a creature, so they keep their violet.</summary>
    public static readonly object Showcase = new();

    [Lasting(Because.ONCE)] static readonly HashSet<(string effect, string owner)> told = [];

    /// <summary>Whether the owner of an effect is a creature or comes from one.</summary>
    public static bool Of(object owner) =>
        owner == Showcase || owner is Enemy || owner is { } thing && IsInfected(thing.GetType());

    /// <summary>The boss of the rift, which is no Enemy, and things that belong to creatures.</summary>
    static readonly Type[] INFECTED =
        [typeof(Cave), typeof(Cocoon), typeof(RiftBoss), typeof(RiftBolt), typeof(RiftSpit), typeof(RiftPuddle)];
    static bool IsInfected(Type type) => Array.IndexOf(INFECTED, type) >= 0;

    /// <summary>Like <see cref="Of"/>, but also logs the first time that an effect isn't allowed.</summary>
    public static bool Allow(object owner, string effect)
    {
        if (Of(owner)) return true;
        string name = owner?.GetType().Name ?? "без владельца";
        if (told.Add((effect, name)))
            Log.Warn($"Фиолетовое не для {name}: эффект «{effect}» — цвет тварей, подменён машинным (Infection, правка №156)");
        return false;
    }

    /// <summary>Whether a colour looks violet.</summary>
    public static bool Purple(Color c)
    {
        var (h, s, v) = Maths.ToHsv(c);
        return h is > 0.72f and < 0.93f && s > 0.3f && v > 0.25f;
    }

    /// <summary>Returns the colour, or the machines' blue in place of violet that the owner may not show.</summary>
    public static Color Guard(Color c, object owner, string effect) =>
        !Purple(c) || Allow(owner, effect) ? c : Puff.SPARK_COLD.WithAlpha(c.A);
}
