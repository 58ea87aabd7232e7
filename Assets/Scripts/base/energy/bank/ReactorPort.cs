/*
 * Passes the beams' questions and grams on to the bank, which alone holds the energy and decides
 * when it flows; a port knows just its bank and its direction.
 */
namespace Tarnwel;

/// <summary>One of the power bank's two masts: the one that takes energy, or the one that gives it.</summary>
[NotSaved("часть реактора: пишется вместе с ним (Reactor.Capture)")]
public sealed class ReactorPort : Entity
{
    Reactor host;
    bool giving;

    public void Init(Reactor bank, bool gives)
    {
        (host, giving) = (bank, gives);
        // Needs the bank's band, so Reactor.Init takes that before it makes the ports.
        SetBand(bank.Band);
        SetupAntenna();
    }

    bool Takes => !giving && host.Lives();
    bool Gives => giving && host.Lives();

    public override Vector2 AntennaFoot() => host.Lives() ? host.MastFoot(giving) : default;
    public override float AntennaLen() => GameConfig.I.beam.reactorMast;
    public override bool CanAccept() => Takes && host.CanTake;
    /// <summary>
    /// Returns what the bank really took, 0 at the giving mast or while CanTake is false.
    /// </summary>
    public override float Charge(float amount) => Takes ? host.Deposit(amount) : 0;
    public override bool CanSupply() => Gives && host.CanGive;
    public override float Drain(float amount) => Gives ? host.Withdraw(amount) : 0;

    protected override void OnFrame()
    {
        // Without a living bank, AntennaFoot falls back to the zero vector, so nothing is drawn.
        if (!host.Lives()) return;
        UpdateAntennaLight();
        DrawAntenna();
    }
}
