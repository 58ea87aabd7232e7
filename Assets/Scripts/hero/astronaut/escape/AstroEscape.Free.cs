namespace Tarnwel;

// A pilot on foot is offered what he can climb into: his own walker, another one in the hangar, or the titan.
public sealed partial class AstroEscape
{
    /// <summary>The glow that invites the pilot into his own walker.</summary>
    SpriteRenderer veil;

    /// <summary>The glow on another walker of the hangar, and that walker's picture.</summary>
    SpriteRenderer otherVeil, otherVeilHost;

    /// <summary>Whether up lets the pilot climb into the titan.</summary>
    public bool OffersTitan { get => field && phase == Phase.Free; private set; }

    /// <summary>Another walker of the hangar that the pilot touches.</summary>
    readonly record struct Other(WalkerKind Kind, float X, SpriteRenderer Picture);

    /// <summary>
    /// Shows a pilot on foot, frame by frame, what he could climb into, and lets him climb in when he presses up.
    /// </summary>
    void FreeStep()
    {
        if (!walker.Lives()) return;
        // The walker may have become another kind, but its old cabin closes first (afterT).
        if ((cabinKind, cabinGlass) != (Kind, Glass) && afterT < 0)
        {
            MakeCabin();
            cabin.Hide(walker.Spot);
        }
        OffersTitan = false;
        // Nobody can climb in while the empty walker is on its way to him.
        if (BringWalker()) return;

        bool own = Offer(out var titan, out var other);
        OffersTitan = !own && titan != null;
        if (own) WalkerInvite.Show(ref veil, walker.Sprite, Kind);
        else WalkerInvite.Hide(ref veil, walker.Sprite);
        InviteTo(other);

        if (Halt.SeatInputBlocked(seat) || !Ctl.Pressed(GameInput.Command.Up)) return;
        if (own)
        {
            Ctl.EatEnter();
            GoToLadder();
            Log.Info("Космонавт: идёт садиться в шагоход");
        }
        else if (titan != null)
        {
            Ctl.EatEnter();
            Go(Phase.TitanIn);
            titan.BeginAstroIn();
        }
        else if (other.Kind != null)
        {
            Ctl.EatEnter();
            InviteTo(default);
            // His own walker drives back to its bay, if it isn't there: the party may have been saved while he changed over.
            if (Math.Abs(walker.X - w.Hq.Hangar.SlotX(Kind)) >= 1)
                SecretHangar.Abandon(w, seat, Kind, walker.X, walker.Face, closing: null);
            TakeWalker(other.Kind, other.X, SecretHangar.FaceAt(other.X), inHangar: true);
        }
    }

    /// <summary>
    /// Finds what the pilot can climb into; returns true if that is his own walker. Of two things within reach the nearer one is
    /// offered, at a tie his own. The titan isn't offered while he can enter a room's door that is as near or nearer.
    /// </summary>
    bool Offer(out TitanSwap titan, out Other other)
    {
        var me = A.BoardRect;
        var zone = BoardZone.Of(walker.Sprite);
        bool outside = !Secrets.SeatInside(seat), withWalker = walker.InHangar ? SecretHangar.SeatIn(w, seat) : outside;
        bool own = withWalker && BoardZone.Touch(me, zone);
        float gap = own ? BoardZone.Gap(me, zone.Value) : float.PositiveInfinity;

        titan = seat == 0 && outside ? TitanSwap.AstroNear() : null;
        if (titan != null && SecretGuests.DoorInReach(seat) is { } door && Math.Abs(door - A.X) <= Math.Abs(titan.TitanX - A.X))
            titan = null;
        if (titan != null && Math.Abs(titan.TitanX - A.X) < gap) own = false;

        other = default;
        // He can't change over while his own cabin is still closing.
        if (!withWalker || !walker.InHangar || afterT >= 0 ||
            !SecretHangar.OtherNear(w, seat, me, out var kind, out float x, out var picture))
            return own;
        if (own && (BoardZone.Of(picture) is not { } otherZone || gap <= BoardZone.Gap(me, otherZone))) return true;
        other = new(kind, x, picture);
        return false;
    }

    /// <summary>Lets another walker of the hangar glow, and the last one no longer.</summary>
    /// <param name="other">The walker; default for none.</param>
    void InviteTo(Other other)
    {
        if (otherVeilHost != other.Picture)
        {
            otherVeil.Alive()?.Object.Discard();
            (otherVeil, otherVeilHost) = (null, other.Picture);
        }
        if (other.Picture.Lives()) WalkerInvite.Show(ref otherVeil, other.Picture, other.Kind);
    }
}
