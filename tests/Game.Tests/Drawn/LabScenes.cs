using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>Set-ups of the scenes in and over the pet lab.</summary>
static class LabScenes
{
    /// <summary>
    /// The hero stands in the lab, near a pet that is half paid for. The pedestal beside it is grey: its pet hasn't been brought
    /// there yet.
    /// </summary>
    public static void ToPedestal(World w)
    {
        SecretScenes.Into(w, w.petLab.Inside.Guests, fromDoor: -225);
        PetHall.Pay(PetHall.Index("miner"), seat: 0);
    }

    /// <summary>The hero stands in the lab, near the bank, in which seven memory planks lie.</summary>
    public static void ToBank(World w)
    {
        SecretScenes.Into(w, w.petLab.Inside.Guests, fromDoor: 240);
        w.PlankBank = 7;
    }

    /// <summary>The hero waits at the lab for a pet that has just been dug out of its dune and is to be flown there.</summary>
    public static void PetOnItsWay(World w)
    {
        w.petTraps[0].Restore(new() { left = 0 });   // no sand is left on the pet
        w.hero.X = w.petLab.X - 120;
        w.SnapCamera(w.hero.X, zoom: false);
    }
}
