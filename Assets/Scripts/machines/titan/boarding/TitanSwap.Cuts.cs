namespace Tarnwel;

// Ways into and out of the titan without a scene: after a load, on a test stand, when a player leaves, or after a wreck.
public sealed partial class TitanSwap
{
    /// <summary>Puts the titan at a place at once, facing right (1) or left (−1): with its pilot inside, or parked.</summary>
    public void Resume(float titanX, int face, bool pilot)
    {
        Vacate();
        PutTitan(Maths.Round(titanX));
        rig.Facing = Maths.Side(face);
        rig.Park();
        (active, phase) = (Who.Hero, Phase.Free);
        if (pilot) SitInTitan();
        else ShowParked();
    }

    /// <summary>Puts the pilot into the titan at once. His walker is then empty, and follows it.</summary>
    public void SitInTitan()
    {
        (active, phase, autoOn, eyeOff.Enabled) = (Who.Titan, Phase.Free, false, false);
        Walker?.Hold(true);
        Walker?.PilotAway = true;
        ShowEmptyWalker(Walker?.Facing ?? -1);
        FollowWalker();
    }

    /// <summary>Puts the pilot back into his walker at once, or on his feet when he was on foot.</summary>
    public void Vacate()
    {
        if (InHero) return;
        bool onFoot = AstroWalking || astroPart != OnFoot.No;
        if (onFoot) DropAstro();
        Cut();
        if (!onFoot) ReleaseWalker();
        rig.SetVisible(true);
        rig.Park();
        ShowParked();
    }

    /// <summary>
    /// Hides a titan that is wrecked without a pilot at its controls. A pilot who was just changing machines is set free, as by
    /// Vacate.
    /// </summary>
    public void Eject()
    {
        Sfx.At("titan_eject", TitanX);
        Vacate();
        Lost();
    }

    /// <summary>Hides all of the titan, because it is gone.</summary>
    public void Lost()
    {
        Cut();
        eyeOff.Enabled = false;
        rig.SetVisible(false);
    }

    /// <summary>Stops offering this titan to pilots on foot.</summary>
    public void Retire() => live.Remove(this);

    /// <summary>Ends any scene at once; the titan is then without a pilot.</summary>
    void Cut()
    {
        (active, phase, astroPart, autoOn) = (Who.Hero, Phase.Free, OnFoot.No, false);
        HideScene();
        cabin.Hide(CabinSpot);
        heroBoard.Enabled = false;
        if (Walker.Lives()) Walker.PilotAway = false;
    }

    /// <summary>Lets the pilot drive his walker again.</summary>
    void ReleaseWalker()
    {
        doll?.SetVisible(true);
        if (!Walker.Lives()) return;
        Walker.EndCutscene();
        if (Walker.IsWhole) Walker.ShowBody(true);
        Walker.Hold(false);
        FollowWalker();
    }
}
