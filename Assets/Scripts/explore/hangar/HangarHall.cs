using static Tarnwel.SecretHangarKit;

namespace Tarnwel;

/// <summary>One player's copy of the hangar: the hall, its bays, and the walkers on their way back to them.</summary>
sealed class HangarHall
{
    /// <summary>Stands for a layer when no view shows the hall.</summary>
    public const int HIDDEN = -1;

    /// <summary>Sorting orders of the glass in the player's colour, and of its highlights.</summary>
    public const int ORDER_GLASS = 7704, ORDER_GLASS_HI = 7705;

    readonly SecretHangar hangar;
    readonly int seat;
    readonly RoomShell shell;

    /// <summary>The glass of the booth over the door in the player's colour, its highlights, and the floor's edge.</summary>
    readonly SpriteRenderer deck, deckHi, floor;

    /// <summary>All bays, in the order in which they fill: one more with each biome that the party comes to.</summary>
    readonly HangarBay[] bays;
    readonly List<HangarMover> movers = [];

    /// <summary>The backpack that is on the hall's layer. Its owner may leave the game, and come back with it.</summary>
    SceneObject layeredPack;

    public HangarHall(SecretHangar hangar, int seat)
    {
        (this.hangar, this.seat) = (hangar, seat);
        float x = Maths.Round(hangar.X);
        shell = new(hangar.Object, $"hangar room {seat + 1}", "secret_hangar", new(x + InnerShift, 0));
        deck = shell.Add(Tex.One("secret_hangar_glass_deck"), ORDER_GLASS);
        deckHi = shell.Add(Tex.One("secret_hangar_glass_deck_hi"), ORDER_GLASS_HI);
        floor = shell.Add(Tex.One("secret_hangar_floor"), Secrets.ORDER_FLOOR, new(0, -FloorH));
        bays = [.. Order.Select(slot => new HangarBay(shell, slot, x + Slots[slot]))];
    }

    /// <summary>Number in Seat.GLASS of the colour of the player's cabin glass.</summary>
    int Glass => Math.Clamp(Seat.All[seat].Glass, 0, Seat.GLASS.Length - 1);

    /// <summary>Returns the bay whose walker touches the zone and stands nearest to its middle; null if there is none.</summary>
    public HangarBay BayNear(Rect zone)
    {
        HangarBay nearest = null;
        float least = float.PositiveInfinity;
        foreach (var bay in bays)
            if (bay.Zone is { } other && BoardZone.Touch(zone, other) && BoardZone.Gap(zone, other) < least)
                (nearest, least) = (bay, BoardZone.Gap(zone, other));
        return nearest;
    }

    /// <summary>Lights up the walker of this bay, and of no other; null lights up none.</summary>
    public void Invite(HangarBay offered)
    {
        if (!shell.Root.Active) return;
        foreach (var bay in bays) bay.Invite(bay == offered);
    }

    /// <summary>Lets a walker that was left in the hall drive back to its place.</summary>
    /// <param name="closing">Returns the picture on which its cabin is still closing; null once that is done.</param>
    public void SendHome(WalkerKind kind, float x, int face, Func<SpriteRenderer> closing) =>
        movers.Add(new(shell.Root, kind, x, face, hangar.SlotX(kind), Glass, closing));

    /// <summary>Updates the hall, its bays and the walkers that drive home.</summary>
    /// <param name="kinds">The walker of each bay; null for an empty one, mostly since its walker has an earlier bay.</param>
    /// <param name="layer">The layer on which the hall is drawn, or HIDDEN.</param>
    /// <param name="anchorX">X of the player whose view it fills.</param>
    /// <param name="atDoor">Whether he stands in front of the way out.</param>
    public void Show(List<WalkerKind> kinds, int layer, float anchorX, bool atDoor)
    {
        float seen = layer == HIDDEN ? 0 : hangar.Guests.Seen(seat), dt = Time.Delta;
        for (int i = movers.Count - 1; i >= 0; i--)
            if (!movers[i].Move(dt, seen)) movers.RemoveAt(i);
        bool shown = shell.Show(seen, anchorX, atDoor, dt), visited = hangar.Guests.Enter[seat] > 0;
        ShowOwn(visited, Math.Max(layer, 0), seen);

        // A guest boards walkers by their pictures, so these are set up even while no view shows his copy.
        if (!visited) return;

        deck.Color = ((Color)Seat.GLASS[Glass]).WithAlpha(seen);
        deckHi.Color = floor.Color = Color.White.WithAlpha(seen);
        var hero = ParkedWalker.WalkerOf(seat);
        for (int i = 0; i < bays.Length; i++)
        {
            var kind = i < kinds.Count && kinds[i] != hero?.Kind ? kinds[i] : null;
            var mover = MovingOf(kind);
            bays[i].Light(i < kinds.Count, deck.Color);
            bays[i].Park(mover == null ? kind : null, Glass, seen);
            if (shown) bays[i].ShowPack(mover == null ? bays[i].Parked : mover.Picture, hero, seen, dt);
        }
        PutOnLayer(shell.Root, World.IsViewOnlyLayer(layer) ? layer : SunShafts.CLEAR_LAYER);
    }

    HangarMover MovingOf(WalkerKind kind)
    {
        foreach (var mover in movers)
            if (mover.Kind == kind) return mover;
        return null;
    }

    static void PutOnLayer(SceneObject root, int layer)
    {
        root.Layer = layer;
        foreach (var child in root.Children) PutOnLayer(child, layer);
    }

    /// <summary>If the player's pilot has left his walker in the hangar, makes it look like a part of the hall.</summary>
    void ShowOwn(bool visited, int layer, float seen)
    {
        var own = ParkedWalker.Of(seat) is { InHangar: true } parked ? parked : null;
        if (own == null)
        {
            if (layeredPack.Lives()) SecretGuests.Layer(layeredPack, 0);
            layeredPack = null;
            return;
        }
        var picture = own.Sprite;
        picture.Enabled = visited;
        if (!visited) return;
        (picture.Order, picture.Material) = (Secrets.ORDER_FRONT, World.UnlitMaterial);
        picture.Color = Color.White.WithAlpha(seen);
        SecretGuests.Layer(own.Object, layer);
        layeredPack = ParkedWalker.WalkerOf(seat)?.pack?.Transform;
        SecretGuests.Layer(layeredPack, layer);
    }
}
