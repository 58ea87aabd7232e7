using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>Set-ups of the scenes in and over the pet lab.</summary>
static class LabScenes
{
    /// <summary>One pet is half paid for; its neighbour's place is still grey.</summary>
    public static void ToTill(World w)
    {
        SecretScenes.Into(w, w.petLab.Inside.Guests, fromDoor: -225);
        PetHall.Pay(PetHall.Index("miner"), seat: 0);
    }

    public static void ToBank(World w)
    {
        SecretScenes.Into(w, w.petLab.Inside.Guests, fromDoor: 240);
        w.PlankBank = 7;
    }

    public static void PetOnItsWay(World w)
    {
        w.petTraps[0].Restore(new() { left = 0 });
        w.hero.X = w.petLab.X - 120;
        w.SnapCamera(w.hero.X, zoom: false);
    }
}
