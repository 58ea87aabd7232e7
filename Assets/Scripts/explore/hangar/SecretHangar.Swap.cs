namespace Tarnwel;

// Pressing up lets the pilot out at his walker's own bay, and takes him over to the walker of any other bay.
public sealed partial class SecretHangar
{
    /// <summary>Pixels from its own bay within which a walker may be left.</summary>
    const float SLOT_NEAR = 16;

    /// <summary>For each player the bay whose walker he is changing to, while his own walks up to it; otherwise null.</summary>
    readonly HangarBay[] swapTo = new HangarBay[Seat.MAX];

    /// <summary>Returns whether the player's pilot is near enough to another parked walker to board it, and which.</summary>
    /// <param name="zone">The area that the pilot's picture covers.</param>
    /// <param name="slotX">World x of that walker's bay.</param>
    public static bool OtherNear(World w, int seat, Rect zone, out WalkerKind kind, out float slotX, out SpriteRenderer picture)
    {
        var bay = SeatIn(w, seat) ? Of(w).halls[seat].BayNear(zone) : null;
        (kind, slotX, picture) = (bay?.Kind, bay?.X ?? 0, bay?.Parked);
        return bay != null;
    }

    /// <summary>Lets a walker that its pilot has left behind drive back to its bay, once its cabin is closed.</summary>
    /// <param name="closing">Returns the picture on which the cabin closes, then null. Null if it is closed already.</param>
    public static void Abandon(World w, int seat, WalkerKind kind, float x, int face, Func<SpriteRenderer> closing)
    {
        if (kind == null || Of(w) is not { } hangar) return;
        hangar.halls[seat].SendHome(kind, x, face, closing);
        Log.Info($"{NAME}: брошенный «{kind.Id}» едет на своё место");
    }

    /// <summary>Lets a player who is in the hangar leave his walker, or take another one.</summary>
    /// <param name="hero">The player's hero; null unless he is in the hangar, in his walker.</param>
    /// <param name="menuFree">False while a menu or the like keeps the player from acting.</param>
    void Steer(World w, int seat, Protagonist hero, bool menuFree)
    {
        HangarBay offered = null;
        if (hero is not { Machine: true }) swapTo[seat] = null;
        else if (swapTo[seat] != null) Meet(w, seat, hero);
        else if (menuFree && !AtDoor(hero) && !hero.Held && AstroEscape.Of(seat) == null) offered = Offer(w, seat, hero);
        halls[seat].Invite(offered);
    }

    /// <summary>
    /// Does what the pilot asks for by pressing up; otherwise returns the bay whose walker invites him, or null for none.
    /// </summary>
    HangarBay Offer(World w, int seat, Protagonist hero)
    {
        var other = BoardZone.Of(hero.Picture) is { } zone ? halls[seat].BayNear(zone) : null;
        bool home = Math.Abs(hero.X - SlotX(hero.Kind)) <= SLOT_NEAR;
        if (!home && other == null || Halt.SeatInputBlocked(seat) || !hero.Ctl.Pressed(GameInput.Command.Up)) return other;

        hero.Ctl.EatEnter();
        if (home)
        {
            hero.Facing = FaceAt(hero.X);
            AstroEscape.ExitInHangar(w, seat);
        }
        else BeginSwap(seat, hero, other);
        return null;
    }

    /// <summary>Sends the hero to a place face to face with the bay's walker, or behind it if there is no room.</summary>
    void BeginSwap(int seat, Protagonist hero, HangarBay bay)
    {
        float lo = Guests.Lo + 1, hi = Guests.Hi - 1, spot = WalkerTransfer.Spot(hero.Kind, bay.Kind, bay.X, FaceAt(bay.X));
        if (spot < lo || spot > hi) spot = WalkerTransfer.Behind(hero.Kind, bay.Kind, bay.X, FaceAt(bay.X));
        swapTo[seat] = bay;
        hero.Hold(true);
        hero.AutoTo = Math.Clamp(spot, lo, hi);
        Log.Info($"{NAME}: пересадка в «{bay.Kind.Id}» — шагоход встаёт лицом к лицу");
    }

    /// <summary>Lets the pilot cross over to the other walker once his own has reached its place.</summary>
    void Meet(World w, int seat, Protagonist hero)
    {
        var bay = swapTo[seat];
        // The bay is empty once a cheat has turned his own walker into that kind.
        if (bay.Kind == null) hero.Hold(false);
        if (hero.Held && !float.IsNaN(hero.AutoTo) && !hero.AutoArrived) return;
        swapTo[seat] = null;
        if (!hero.Held) return;
        hero.Facing = Maths.Side(bay.X - hero.X);
        AstroEscape.ExitToHangar(w, seat, bay.Kind, bay.X, bay.Parked);
    }
}
