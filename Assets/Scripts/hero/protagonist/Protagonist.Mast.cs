namespace Tarnwel;

// The mast that sends the beam, and whether the hero may use it.
public partial class Protagonist
{
    /// <summary>Names of everything that has taken the walker's beam away.</summary>
    readonly List<string> unplugged = [];

    /// <summary>
    /// Whether the walker has neither beam nor mast: unplugged, on its way home, aboard a greater machine or the rocket, or while
    /// its pilot is in the titan.
    /// </summary>
    public bool Offline =>
        unplugged.Count > 0 || PilotAway || Homing || Aboard || RocketDock.SeatUp(SeatNo) ||
        // InTitan tells only of the first player.
        InTitan && Seat.Of(this) != Seat.Second;

    /// <summary>
    /// Whether headlight and glow may shine: not while the walker's pilot is away, nor while it is hidden or walks to AutoTo.
    /// Tells nothing of the energy beam.
    /// </summary>
    public bool BeamLit => !Vacant && !PilotAway && float.IsNaN(AutoTo) && lampsShown;

    public Vector2 MastTip => PackShown ? pack.MastTip : Pos + AntennaTip();

    public override bool HasAntenna() => true;
    public override Vector2 AntennaFoot() => PackShown ? pack.MastFoot - Pos : new(0, Drawing.MastFoot + (rig?.Bobbed ?? 0));
    public override float AntennaLen() => Backpack.MAST_LEN;
    public override bool AntennaActive() => BeamTarget.Lives();
    public override bool OwnMastCone => false;

    /// <summary>
    /// Whether the mast is to come out: for something near that the beam can go to, and for a while after lightning struck it.
    /// In a secret room only things there count.
    /// </summary>
    public override bool AntennaWanted()
    {
        if (!Machine || Offline) return false;
        if (boltMast > 0) return true;
        if (!World.I.Lives()) return false;
        // Secrets.Partner is about memory planks and the pet lab's tills, not the other player.
        return !Secrets.SeatInside(SeatNo) && (BeamTarget.Lives() || Candidate.Lives()) || Secrets.Partner(SeatNo);
    }

    /// <summary>Takes the walker's beam away until "who" plugs it in again.</summary>
    public void Unplug(string who)
    {
        if (unplugged.Contains(who)) return;
        unplugged.Add(who);
        BeamOff();
    }

    /// <summary>Ends what "who" began with Unplug. The beam comes back once nobody else keeps it away.</summary>
    public void Plug(string who) => unplugged.Remove(who);
}
