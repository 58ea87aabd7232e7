namespace Tarnwel;

// Ways in and out without a scene: a save, a test stand, a player who leaves, a wreck.
public sealed partial class TitanSwap
{
    public void Resume(float titanX, int face, bool pilot)
    {
        PutTitan(Maths.Round(titanX));
        rig.Facing = Maths.Side(face);
        rig.Park();
        (active, phase) = (Who.Hero, Phase.Free);
        if (pilot) SitInTitan();
        else ShowParked();
    }

    public void SitInTitan()
    {
        (active, phase, autoOn, eyeOff.Enabled) = (Who.Titan, Phase.Free, false, false);
        ext?.Hold(true);
        ShowEmptyWalker(ext?.Facing ?? -1);
        FollowWalker();
    }

    /// <summary>The pilot is back in his walker at once, or on his feet when he was on foot.</summary>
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

    /// <summary>The titan is wrecked without a pilot in it.</summary>
    public void Eject()
    {
        Sfx.At("titan_eject", TitanX);
        Vacate();
        Lost();
    }

    /// <summary>The titan is gone.</summary>
    public void Lost()
    {
        Cut();
        eyeOff.Enabled = false;
        rig.SetVisible(false);
    }

    /// <summary>No pilot on foot is offered this titan any more.</summary>
    public void Retire() => live.Remove(this);

    void Cut()
    {
        (active, phase, astroPart, autoOn) = (Who.Hero, Phase.Free, OnFoot.No, false);
        HideScene();
        cabin.Hide(Spot);
        heroBoard.Enabled = false;
        if (ext.Lives()) ext.PilotAway = false;
    }

    void ReleaseWalker()
    {
        doll?.SetVisible(true);
        if (!ext.Lives()) return;
        ext.EndCutscene();
        if (ext.IsWhole) ext.ShowBody(true);
        ext.Hold(false);
        FollowWalker();
    }
}
