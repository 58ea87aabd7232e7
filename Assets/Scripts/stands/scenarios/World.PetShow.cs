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
}
