namespace Tarnwel;

// Keeps a live pet beside each owner.
public static partial class PetHall
{
    /// <summary>Pixels behind its owner at which a pet appears.</summary>
    const float BEHIND = 30;

    /// <summary>
    /// Lets each owner's pet appear beside him if it isn't in the world, and removes pets whose owner has gone. Called once a
    /// frame, before the pets' own steps.
    /// </summary>
    public static void Keep(World w)
    {
        for (int i = 0; i < Count; i++)
        {
            ref var place = ref places[i];
            int seat = Owner(i);
            var body = seat is >= 0 and < Seat.MAX && Exists(i) ? w.PlayerOf(seat).Alive() : null;
            var pet = Live(i);
            if (place.wait != null && KeepWaiting(w, i, seat, body, pet)) continue;

            bool noLab = !w.PetLabInside.Lives();
            if (noLab) place.pending = false;
            if (pet != null)
            {
                // A pet without an owner vanishes if there is no lab. One whose owner has left fades away, or vanishes on a
                // test stand that is open without the hero.
                bool ownerGone = seat >= 0 && BodyOf(w, seat) == null;
                if (pet.Seated && noLab || ownerGone && (w.HeroOffStand || pet.FadeAway(Time.Delta))) Recall(i);
            }
            else if (body != null && !place.pending && !Secrets.SeatInside(seat))
            {
                place.live = Spawn(i, w, body.X - BEHIND * Maths.Side(body.Facing), seat);
                place.live?.FadeIn();
            }
        }
    }

    /// <summary>
    /// Returns the body that a player's pet follows; null for none. A second player who is dead steers nothing, but his pet stays
    /// with his broken walker.
    /// </summary>
    public static PlayerBody BodyOf(World w, int seat) =>
        w.PlayerOf(seat).Alive() ?? (seat == 1 ? Seat.Second.Hero.Alive() : null);

    /// <summary>Lets a bought pet come down from its pedestal in the lab.</summary>
    /// <param name="perch">Place on the pedestal where the pet sits.</param>
    /// <param name="face">Where the pet looks: 1 to the right, −1 to the left.</param>
    public static void Release(int i, SecretGuests room, Vector2 perch, int face)
    {
        places[i].pending = false;
        if (World.I.Alive() is not { } w || Live(i) != null || !Bought(i)) return;
        places[i].live = Spawn(i, w, perch.X, Owner(i));
        Live(i)?.Descend(room, perch, face);
    }

    /// <summary>Puts a player's pet into the secret room in which a loaded game has him.</summary>
    public static void ComeInto(SecretGuests room, int seat)
    {
        for (int i = 0; i < Count; i++)
            if (Owner(i) == seat && places[i].wait == null) Live(i)?.ComeInto(room);
    }

    /// <summary>Takes a pet out of the world at once. It keeps its owner, and its place in the hall.</summary>
    public static void Recall(int i)
    {
        Live(i)?.Object.Discard();
        places[i].live = null;
    }

    static Pet Spawn(int i, World w, float x, int seat)
    {
        var pet = PetKind.Of(Keys[i])?.Spawn(w, x, seat);
        pet?.HallIndex = i;
        return pet;
    }
}
