namespace Tarnwel;

public partial class World
{
    /// <summary>A pet follows the first player; it has no place in the hall, and is not saved.</summary>
    void ShowPet()
    {
        const float BEHIND = 40;
        if (petDemo == null) return;
        if (PetKind.Of(petDemo) is { } kind)
        {
            kind.Spawn(this, hero.X - BEHIND, 0);
            Log.Info($"--pet: {kind.Name} за первым игроком");
        }
        else Log.Error($"--pet: питомца «{petDemo}» нет в каталоге PetKind");
    }

    /// <summary>
    /// The hero stands in front of a lab with all pets at home. Of his planks, what the backpack can't hold is banked.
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
