namespace Tarnwel;

// The energy that the walker carries.
public partial class Protagonist
{
    /// <summary>
    /// Energy that the beam has taken may have to wait until the backpack has room for another gram. The beam stops while this
    /// many grams wait: usually nearly one, but hardly any beyond the backpack's capacity, because what doesn't fit is spilled.
    /// </summary>
    const float NEARLY_GRAM = 0.9f, HARDLY_ANY = 0.005f;

    /// <summary>Grams of energy that the walker carries.</summary>
    public float Energy;

    /// <summary>
    /// Grams that the walker can carry. A backpack may take more than it is made for: while it isn't full, it has room for
    /// another gram.
    /// </summary>
    public float MaxEnergy => pack == null ? Beam.maxEnergy : Math.Max(pack.Holds, pack.Energy + (pack.Full ? 0 : 1));

    /// <summary>Whether the backpack is full; without one, whether the walker itself is.</summary>
    public bool TankFull => pack?.Full ?? Grams.Enough(Energy, MaxEnergy);

    /// <summary>Whether the walker can take more energy at this moment.</summary>
    public bool CanTakeEnergy => !Grams.Enough(Energy, MaxEnergy) && PackTakes;

    /// <summary>Whether the backpack keeps up with the beam, and can take more from it.</summary>
    bool PackTakes => pack == null || !pack.Full && !packBrim && Energy - pack.Energy < MostWaiting;

    /// <summary>Grams that the walker may hold beyond those in its backpack before the beam has to wait.</summary>
    float MostWaiting => Energy < pack.Holds ? NEARLY_GRAM : HARDLY_ANY;

    /// <summary>Whether the player wants to pay and has nothing.</summary>
    public bool PayingEmpty => BeamTarget.Lives() && BeamDir == 0 && Energy <= 0 && BeamTarget.CanAccept();
}
