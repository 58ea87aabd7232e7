namespace Tarnwel;

// Lists what is worth remembering, each with the word by which the brain knows its kind.
public sealed partial class BotEyes
{
    /// <summary>All satellites that have been in the world so far, in view or not.</summary>
    readonly HashSet<Satellite> satSeen = [];

    /// <summary>Satellites whose fall lit up a night, so that a player knows where they lie.</summary>
    readonly HashSet<Satellite> satFall = [];

    /// <summary>Whether the satellites that lay there from the start have been noted.</summary>
    bool started;

    void NoteThings(World w, float now)
    {
        NoteAll(w.Walls, "wall", now);
        NoteAll(w.Annexes, "annex", now);
        NoteAll(w.Wrecks, "wreck", now);
        NoteAll(w.Rocks, "rock", now);
        NoteAll(w.OreNodes, "ore", now);
        NoteAll(w.Turrets, "turret", now);
        NoteAll(w.Labs, "lab", now);
        NoteAll(w.Orbs, "orb", now);
        NoteAll(w.Cocoons, "cocoon", now, far: w.IsNight);
        NoteSatellites(w, now);
        NoteAll(TurretPart.All, "part", now);
        NoteAll(Crawler.All, "crawler", now);
        NoteAll(IronPile.All, "pile", now);
        NoteAll(HivePay.All, "hive", now);
        NoteAll(TitanWreckPart.All, "titanpart", now);
        NoteAll(Warlord.All, "warlord", now);
        Note(w.Reactor.Alive()?.In, "reactor_in", now);
        Note(w.Reactor.Alive()?.Out, "reactor_out", now);
        Note(w.Institute, "institute", now);
        if (w.fauna.Lives()) NoteAll(w.fauna.Beasts, "beast", now);
        Note(w.Station, "station", now);
        Note(w.Workshop, "workshop", now);
        Note(w.Plinth.Alive()?.Taker, "plinth_in", now);
        Note(w.Plinth.Alive()?.Giver, "plinth_out", now);
    }

    void NoteSatellites(World w, float now)
    {
        bool watching = started && w.IsNight && !RocketFlight.Active && !Respawn.HeroAway;
        foreach (var satellite in w.Satellites)
        {
            if (satSeen.Add(satellite) && watching) satFall.Add(satellite);
            Note(satellite, "satellite", now, satFall.Contains(satellite));
        }
        started = true;
    }

    void NoteAll<T>(List<T> things, string kind, float now, bool far = false) where T : Entity
    {
        foreach (var thing in things) Note(thing, kind, now, far);
    }

    /// <summary>Remembers a thing if the player can see it now.</summary>
    /// <param name="far">Whether the thing shows from any distance.</param>
    void Note(Entity e, string kind, float now, bool far = false)
    {
        if (!Present(e)) return;
        bool antenna = e.HasAntenna();
        float anchor = antenna ? e.BeamAnchor().X : e.X;
        if (!far && !InView(e.X) && !InView(anchor)) return;
        if (!byThing.TryGetValue(e, out var seen)) Memory.Add(byThing[e] = seen = new() { Thing = e, Kind = kind });
        (seen.X, seen.At) = (anchor, now);
        (seen.Accepts, seen.Supplies) = (antenna && e.CanAccept(), antenna && e.CanSupply());
    }
}
