namespace Tarnwel;

// Takes everything off the map but the kinds in Keep, so that nothing else affects a raid: turrets and the tree go, too.
public sealed partial class RaidRange
{
    /// <summary>The kinds of things that stay on the map.</summary>
    public static readonly Type[] Keep =
    [
        typeof(Cave), typeof(Wall), typeof(Hq), typeof(BaseFence), typeof(ChargeStation),
        typeof(Factory), typeof(Annex), typeof(Conveyor), typeof(Robot), typeof(Enemy),
    ];

    void Strip()
    {
        var taken = new SortedDictionary<string, int>(StringComparer.Ordinal);
        foreach (var thing in w.MainStage.Children.ToArray())
        {
            if (!thing.Active) continue;
            var all = thing.GetAll<Component>(inactiveToo: true);
            Component[] parts = [.. all.Where(part => part.Object == thing && IsOurs(part))];
            if (parts.Length == 0 && !all.Any(static part => part is Renderer)) continue;
            if (parts.Any(static part => Keep.Any(kind => kind.IsInstanceOfType(part)))) continue;
            thing.Active = false;
            string name = parts.Length > 0 ? parts[0].GetType().Name : thing.Name;
            taken[name] = taken.GetValueOrDefault(name) + 1;
        }
        string names = string.Concat(taken.Select(static kind => $" {kind.Key} ×{kind.Value}"));
        Log.Info("Полигон набегов: с карты убрано —" + names);
    }

    /// <summary>Whether a component belongs to the game rather than to the engine.</summary>
    static bool IsOurs(Component part) => part.GetType().Assembly == typeof(RaidRange).Assembly;
}
