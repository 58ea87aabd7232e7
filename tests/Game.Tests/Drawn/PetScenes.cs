using Game.Tests.Explore;
using Tarnwel;

namespace Game.Tests.Drawn;

static class PetScenes
{
    /// <summary>World x of a place out in the field.</summary>
    const float FIELD = 1900;

    /// <summary>Puts the hero at x, and his pet 60 pixels behind him.</summary>
    static void Go(World w, float x)
    {
        Scenes.First<Pet>().X = (w.hero.X = x) - 60;
        w.SnapCamera(x, zoom: false);
    }

    public static void ToRock(World w) => Go(w, w.Rocks.First(rock => rock.Diggable).X + 10);

    public static void ToFoe(World w)
    {
        Go(w, FIELD);
        PetTests.Foe(w, away: 200);
    }

    /// <summary>The creature is switched off, so that it neither comes nearer nor strikes.</summary>
    public static void ToStandingFoe(World w)
    {
        Go(w, FIELD);
        PetTests.Foe(w, away: 140).Enabled = false;
    }

    public static void ToWreck(World w)
    {
        Go(w, FIELD);
        PetTests.Patient(w).Damage(Robot.HpMax);
    }

    /// <summary>Buys every pet, and lets them wait beside the walkers in the hangar, as after a flight to this biome.</summary>
    public static void AllIntoHangar(World w)
    {
        foreach (var kind in PetKind.All) PetHallTests.Buy(PetHall.Index(kind.Key));
        var party = new SaveData { pets = PetHall.Capture() };
        PetHall.Depart(w, party);
        PetHall.Restore(party.pets);
        PetHall.Keep(w);
        SecretScenes.Into(w, w.Hq.Hangar.Guests, fromDoor: 160);
    }
}
