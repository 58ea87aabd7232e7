namespace Tarnwel;

public partial class World
{
    /// <summary>Adds a pet that follows the first player. The hall of pets doesn't know it, and it isn't saved.</summary>
    void ShowPet()
    {
        const float BEHIND = 40;
        if (petDemo == null) return;
        if (PetKind.Of(petDemo) is { } kind)
        {
            kind.Spawn(this, hero.X - BEHIND, seat: 0);
            Log.Info($"--pet: {kind.Name} за первым игроком");
        }
        else Log.Error($"--pet: питомца «{petDemo}» нет в каталоге PetKind");
    }

    /// <summary>
    /// Puts the hero in front of a lab with all pets at home, and gives him planks, with which he can pay for pets.
    /// </summary>
    void ShowLab()
    {
        const float AWAY = 170;
        const int PLANKS = 4;
        if (!labDemo) return;
        if (petLab.Lives())
        {
            PutHero(petLab.X - AWAY);
            Log.Info("--lab: герой у лаборатории питомцев на карте");
        }
        else
        {
            petLab = PetLab.Spawn(this, hero.X + AWAY);
            Log.Info("--lab: лаборатория питомцев правее героя");
        }
        foreach (var kind in PetKind.All) PetHall.Deliver(kind.Key);
        hero.GivePlanks(PLANKS);
    }

    /// <summary>
    /// Puts the hero beside the dune that holds the pet of this key, on the side towards the middle of the world. If the map has
    /// none, a dune appears to the right of him.
    /// </summary>
    void ShowPetTrap()
    {
        const float AWAY = 140;
        if (petTrapDemo == null) return;
        if (PetTrapOf(petTrapDemo) is { } trap)
        {
            PutHero(trap.X + (trap.X > 0 ? -AWAY : AWAY));
            Log.Info($"--pettrap: герой у бархана «{petTrapDemo}» на карте");
        }
        else if (DuneTrap.Spawn(this, hero.X + AWAY, petTrapDemo) != null)
            Log.Info($"--pettrap: бархан «{petTrapDemo}» правее героя");
    }
}
