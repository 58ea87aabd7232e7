namespace Tarnwel;

/// <summary>Stretches of the world that each have a sound of their own.</summary>
public static partial class BackgroundSounds
{
    /// <param name="Key">Name under which it is stored how far developers moved its ends. Zones with one name share that.</param>
    sealed record Zone(Destroyable Owner, string Key, string Sound, Func<(float lo, float hi)> Span, bool Varies);

    [Party] static readonly List<Zone> zones = [];

    /// <summary>Adds a zone, which lasts as long as its owner.</summary>
    /// <param name="span">Returns the left and the right end; is asked in every frame.</param>
    /// <param name="varies">Whether its width differs from world to world: the developers' editor paints it red then.</param>
    public static void Add(Destroyable owner, string key, string sound, Func<(float lo, float hi)> span, bool varies = false)
    {
        if (owner.Lives() && span != null) zones.Add(new(owner, key, sound, span, varies));
    }

    public static void Tick()
    {
        for (int i = zones.Count - 1; i >= 0; i--)
        {
            var zone = zones[i];
            if (!zone.Owner.Lives()) zones.RemoveAt(i);
            else if (!Rests(zone.Owner))
            {
                var (left, right) = Span(zone);
                Sfx.Zone(zone.Owner, zone.Sound, left, right);
            }
        }
    }

    /// <summary>Whether an owner is part of the world that is hidden while a test stand is open.</summary>
    static bool Rests(Destroyable owner)
    {
        if (World.I.Alive() is not { NoStandOpen: false } world) return false;
        var at = owner as SceneObject ?? (owner as Component)?.Object;
        while (at != null && at != world.MainStage) at = at.Parent;
        return at != null;
    }

    /// <summary>Returns a zone's ends as the developers moved them.</summary>
    static (float left, float right) Span(Zone zone)
    {
        var (left, right) = zone.Span();
        if (All.TryGetValue(zone.Key, out var row)) (left, right) = (left + row.left, right + row.right);
        return (left, Math.Max(left, right));
    }
}
