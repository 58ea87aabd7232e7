namespace Tarnwel;

// The energy that the walker carries.
public partial class Protagonist
{
    /// <summary>
    /// Grams that must wait outside the backpack before the beam stops. Once the walker has all that the backpack surely holds,
    /// the rest may never fit and would be spilled, so hardly any may wait then.
    /// </summary>
    const float NEARLY_GRAM = 0.9f, HARDLY_ANY = 0.005f;

    /// <summary>Grams of energy that the walker carries.</summary>
    public float Energy;

    public float MaxEnergy => pack == null ? Beam.maxEnergy : Math.Max(pack.Holds, pack.Energy + (pack.Full ? 0 : 1));
    public bool TankFull => pack?.Full ?? Grams.Enough(Energy, MaxEnergy);
    public bool CanTakeEnergy => !Grams.Enough(Energy, MaxEnergy) && PackTakes;
    bool PackTakes => pack == null || !pack.Full && !packBrim && Energy - pack.Energy < MostWaiting;
    float MostWaiting => Energy < pack.Holds ? NEARLY_GRAM : HARDLY_ANY;

    /// <summary>Whether the player wants to pay and has nothing.</summary>
    public bool PayingEmpty => BeamTarget.Lives() && BeamDir == 0 && Energy <= 0 && BeamTarget.CanAccept();
}
