namespace Tarnwel;

// The stage: a world without its things, in which nothing happens.
public sealed partial class BackdropForge
{
    /// <summary>Seconds between two looks for new things, which are then hidden too.</summary>
    const double STRIP_EVERY = 1;

    /// <summary>Things that stay: the base, which shows how large things are, the map's ends and the players.</summary>
    static readonly Type[] Keep =
    [
        typeof(Hq), typeof(BaseFence), typeof(HeavyDrone), typeof(DayBoard), typeof(ChargeStation), typeof(Factory),
        typeof(Annex), typeof(Conveyor), typeof(MapEdge), typeof(Protagonist), typeof(Astronaut),
    ];

    /// <summary>The things that are hidden, and the real time in seconds when Strip last looked for more.</summary>
    readonly List<SceneObject> stripped = [];
    double strippedAt;

    /// <summary>The cheat for peace and the hold on the weather, as they were before.</summary>
    (bool Peace, bool Clear) before;

    /// <summary>Keeps creatures and weather away while the editor is open.</summary>
    void Quiet()
    {
        before = (Cheats.Peace, Weather.HoldClear);
        Cheats.Peace = Weather.HoldClear = true;
    }

    /// <summary>Hides the world's things, but for those in Keep.</summary>
    /// <param name="log">Whether the log tells which.</param>
    void Strip(bool log)
    {
        strippedAt = Time.RealNow;
        var counts = new SortedDictionary<string, int>(StringComparer.Ordinal);
        foreach (var thing in w.MainStage.Children.ToArray())
        {
            if (!thing.Active || thing.GetAll<Component>(inactiveToo: true).Length == 0) continue;
            if (Array.Exists(Keep, kind => Has(thing, kind))) continue;
            string name = Behaviour(thing)?.GetType().Name ?? thing.Name;
            counts[name] = counts.GetValueOrDefault(name) + 1;
            Hide(thing);
        }
        foreach (var fauna in w.Object.GetAll<Fauna>(inactiveToo: true)) Hide(fauna.Object);
        if (!log) return;
        string taken = string.Concat(counts.Select(static one => $" {one.Key} ×{one.Value}"));
        Log.Info("Конструктор фонов: с карты убрано —" + taken);
    }

    /// <summary>Whether a thing itself, and not only one below it, has a component of a kind.</summary>
    static bool Has(SceneObject thing, Type kind) => Array.Exists(Own(thing), kind.IsInstanceOfType);

    /// <summary>Returns a thing's first component that isn't a picture: its name tells what the thing is.</summary>
    static Component Behaviour(SceneObject thing) => Array.Find(Own(thing), static part => part is not Renderer);
    static Component[] Own(SceneObject thing) =>
        [.. thing.GetAll<Component>(inactiveToo: true).Where(part => part.Object == thing)];

    void Hide(SceneObject thing)
    {
        if (!thing.Active) return;
        thing.Active = false;
        stripped.Add(thing);
    }

    void RestoreWorld()
    {
        (Cheats.Peace, Weather.HoldClear) = before;
        foreach (var thing in stripped)
            if (thing.Lives()) thing.Active = true;
        (w.InspectAt, w.InspectSnap) = (null, false);
    }
}
