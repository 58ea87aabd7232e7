namespace Tarnwel;

// How the orb is saved, and short cuts through its life for launch keys and test stands.
public partial class TurretOrb
{
    /// <summary>Saves the orb. One that is bursting is saved as the wreck that it will be.</summary>
    public TurretOrbSave Capture() => new()
    {
        x = Dying ? landX : X, y = Dying ? 0 : Pos.Y, state = (int)(Dying ? Phase.Wrecked : State),
        paid = paid, ordered = ordered, digT = digT, tagged = Tagged, hp = Hp, broken = Broken, side = Owner?.Side ?? 0,
    };

    public void Restore(TurretOrbSave s)
    {
        Park(new(s.x, s.y));
        (paid, ordered, digT, Hp, Broken, liftY0) = (s.paid, s.ordered, s.digT, s.hp, s.broken, s.y);
        // A movement that was under way begins again; a throw counts as over.
        State = (Phase)s.state switch
        {
            Phase.Rising => Phase.Dug,
            Phase.Home when !AtHome(s.x) => Phase.Escort,
            Phase.Thrown => Phase.Wrecked,
            var same => same,
        };
        if (Afield)
        {
            if (s.tagged || NeedsDig) PlantBeacon(landed: true);
            if (State != Phase.Buried) ShowDigging();
            return;
        }
        WakeAtOnce();
        if (Broken) ShowDeadEye();
        // The turret says where the orb sits: it may have been saved in a recoil, or on a folded mast.
        if (Seated && Owner != null) SitAtOnce();
        ApplyCracks();
    }

    void WakeAtOnce()
    {
        LeavePit();
        (eyeT, eyeSr.Color, settled, flyT) = (WAKE_EYE, Color.White, true, WAKE_HOLD + WAKE_GAIN);
    }

    void SitAtOnce()
    {
        SetEye(Outward);
        TakeSeat();
    }

    /// <summary>Orders the digging without payment.</summary>
    public void DebugOrder()
    {
        if (Afield) PlantBeacon();
        Order();
    }

    /// <summary>Digs the orb out at once. It rises when a hero comes near.</summary>
    public void DebugDug()
    {
        if (!Afield) return;
        (ordered, State) = (true, Phase.Dug);
        ShowDigging();
        DropBeacon();
    }

    /// <summary>Puts the orb on its turret at once, unless another orb sits there.</summary>
    public void DebugSeat()
    {
        if (!Takes(Owner)) return;
        WakeAtOnce();
        SitAtOnce();
    }
}
