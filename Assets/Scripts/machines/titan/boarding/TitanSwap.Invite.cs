namespace Tarnwel;

// When the pilot can change over, lights run along the machine that waits for him.
public sealed partial class TitanSwap
{
    /// <summary>Height in pixels of the zone in which a pilot can change over.</summary>
    const float ZONE_TALL = 64;

    /// <summary>Seconds in which the lights fade when he accepts.</summary>
    const float INVITE_OFF = 0.2f;

    /// <summary>Area that a walker, or a pilot on foot, must touch for the pilot to change over.</summary>
    public Rect Zone
    {
        get
        {
            float back = TitanX - Cfg.swapBack * rig.Facing, front = TitanX + Cfg.swapFront * rig.Facing;
            return new(Math.Min(back, front), rig.Object.Position.Y, Math.Abs(front - back), ZONE_TALL);
        }
    }

    /// <summary>Whether the pilot on foot, or else his walker, is in the zone.</summary>
    public bool Near => BoardZone.Touch(Zone, HeroZone);

    /// <summary>Whether this walker is in the zone.</summary>
    public bool NearOf(Protagonist h) => h.Lives() && BoardZone.Touch(Zone, BoardZone.Of(h.Picture));

    /// <summary>Whether walker and titan stand close enough, and nothing else is in the way.</summary>
    public bool CanSwap =>
        phase == Phase.Free && rig.Shown && Walker is null or { IsWhole: true } &&
        (active == Who.Titan ? !rig.Salvoing : Walker is null or { Steered: true }) && Near;

    /// <summary>Area of the pilot on foot, or else of his walker; null while he is away from the world.</summary>
    Rect? HeroZone
    {
        get
        {
            if (!World.InWorld(Walker?.SeatNo ?? 0)) return null;
            if (AstroOut) return Astronaut.I.BoardRect;
            return BoardZone.Of(heroBoard.Enabled ? heroBoard : Walker?.Picture ?? doll?.Renderer);
        }
    }

    /// <summary>Runs the lights on the machine that waits for the pilot, if it invites him.</summary>
    public void Invite(bool invites)
    {
        if (BoardZone.Shown && phase == Phase.Free && rig.Shown) BoardZone.Draw(Zone);
        if (!invites) return;
        if (active == Who.Hero)
            InviteLights.Draw(rig, rig.Object.Position, InviteLightsData.Titan, flip: rig.Facing < 0, order: baseOrder + 12);
        else if (Kind.Sheet.Invite is { Length: > 0 } paths)
        {
            bool mirrored = autoOn ? Walker.Facing * Kind.Sheet.BoardFace < 0 : heroBoard.FlipX;
            // The lights belong to heroRoot, as heroBoard is hidden while the walker shows its own picture: they would go out.
            InviteLights.Draw(heroRoot, new(heroX, 0), paths, mirrored, Math.Max(baseOrder + 22, Protagonist.ORDER_WORLD + 2));
        }
    }

    void QuenchInvite()
    {
        InviteLights.Quench(rig, INVITE_OFF);
        InviteLights.Quench(heroRoot, INVITE_OFF);
    }
}
