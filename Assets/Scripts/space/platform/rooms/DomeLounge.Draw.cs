namespace Tarnwel;

// The room's pictures: door, inside, the dark around it, pods, locker, windows.
public sealed partial class DomeLounge
{
    /// <summary>Opacity up to which the inside counts as invisible.</summary>
    const float UNSEEN = 0.001f;

    /// <summary>Pixels across the darkness around the room.</summary>
    const float DARK_SIZE = 5000;

    /// <summary>Pixels by which the picture of a suit's printing begins below the suit.</summary>
    const float PRINT_PAD = 3;

    /// <summary>The frame of an emptied pod; those before it show the lid opening.</summary>
    const int POD_EMPTY = 16;

    /// <summary>Sorting order of the things in the room; the room's own picture lies one below them.</summary>
    readonly int insideOrder;

    /// <summary>All that only visitors in the room see.</summary>
    readonly List<SceneObject> inside = [];

    /// <summary>The door as one sees it from the deck, and from the room.</summary>
    SpriteRenderer door, innerDoor;
    SpriteRenderer room, dark, lockerSuit, suitPrint;

    /// <summary>The platform's hull, and a copy of it that fades in the windows alone.</summary>
    SpriteRenderer hull, hullInWindows;
    SpriteRenderer[] pods = [];
    SpriteMask windows;
    Sprite roomSrc;

    /// <summary>
    /// Frames of the door, of a pod at rest (shut or emptied), of a pod that wakes its sleeper, and of a suit that is printed.
    /// </summary>
    Sprite[] doorF, podF = [], wakeF = [], printF = [];

    public int AstroOrder => insideOrder + 1;

    /// <summary>The layer of the inside: the orbit's, or one player's own while the other is outside.</summary>
    public int ViewLayer
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var part in inside) part.Layer = value;
        }
    } = OrbitView.ORBIT;

    /// <summary>Layer for effects in the room; −1 while they are visible to all.</summary>
    public int ScopeLayer => ViewLayer == OrbitView.ORBIT ? -1 : ViewLayer;

    public void Destroy()
    {
        door.Alive()?.Object.Discard();
        foreach (var part in inside) part.Alive()?.Discard();
        hull.Alive()?.Masking = Masking.None;
    }

    /// <param name="outsideOrder">Sorting order of the door as one sees it from the deck.</param>
    /// <param name="top">Sorting order of the darkness around the room.</param>
    void MakeParts(SceneObject parent, OrbitalPlatform platform, int outsideOrder, int top)
    {
        (doorF, roomSrc) = (Tex.Frames("dome_door"), Tex.One(spec.Room));
        door = parent.AddSprite(spec.Room + "_door", World.LitMaterial, outsideOrder);
        door.Object.Position = new(DoorX, Floor);
        OrbitView.Add(door.Object);
        innerDoor = Part(parent, spec.Room + "_inner_door", insideOrder, new(spec.DoorX, spec.Floor));
        innerDoor.Material = World.LitMaterial;

        room = Part(parent, spec.Room, top + 1, new(spec.RoomX0 + (roomSrc?.Rect.W ?? 0) / 2, 0));
        dark = Part(parent, spec.Room + "_dark", top, default);
        dark.Sprite = Sprite.Whole(Texture.White, new(0.5f));
        dark.Object.Scale = new(DARK_SIZE);
        OwnedAssets.Hold(dark.Object, dark.Sprite);

        if (spec.Pods != null)
        {
            (podF, wakeF) = (Tex.Frames("cryo_pod"), Tex.Frames("cryo_wake"));
            pods = [.. spec.Pods.Select((x, i) => Part(parent, "cryo_pod" + i, insideOrder, new(x, spec.PodY)))];
        }
        if (!float.IsNaN(spec.LockerSuit.X)) MakeLocker(parent);
        if (spec.Windows != null && Tex.One(spec.Windows) is { } panes) MakeWindows(parent, platform, panes);
    }

    SpriteRenderer Part(SceneObject parent, string name, int order, Vector2 at)
    {
        var part = parent.AddSprite(name, World.UnlitMaterial, order, shown: false);
        part.Object.Position = new Vector2(left, deckY) + at;
        OrbitView.Add(part.Object);
        inside.Add(part.Object);
        return part;
    }

    void MakeLocker(SceneObject parent)
    {
        lockerSuit = Part(parent, "locker_suit", insideOrder, spec.LockerSuit);
        lockerSuit.Sprite = Tex.One("locker_suit");
        suitPrint = Part(parent, "locker_suit_print", insideOrder, spec.LockerSuit - new Vector2(0, PRINT_PAD));
        printF = Tex.Frames("locker_suit_print");
    }

    /// <summary>
    /// Neither the hull nor the dark is drawn behind a window, so space shows through it as soon as the hull's copy has faded.
    /// </summary>
    void MakeWindows(SceneObject parent, OrbitalPlatform platform, Sprite panes)
    {
        windows = new SceneObject(spec.Windows, parent) { Position = room.Object.Position }.Add<SpriteMask>();
        (windows.Sprite, windows.Enabled) = (panes, false);
        OrbitView.Add(windows.Object);
        inside.Add(windows.Object);
        dark.Masking = Masking.Outside;
        hull = platform.Object.Get<SpriteRenderer>();
        hullInWindows = Part(parent, "hull_in_windows", hull.Order, default);
        hullInWindows.Object.Position = hull.Object.Position;
        (hullInWindows.Sprite, hullInWindows.Material, hullInWindows.Masking) = (hull.Sprite, hull.Material, Masking.Inside);
    }

    void Draw()
    {
        float entered = Ease.Smooth(enterK);
        bool shown = entered > UNSEEN;
        door.Sprite = innerDoor.Sprite = Tex.PickShare(doorF, doorK);
        innerDoor.Enabled = shown;
        dark.Enabled = shown;
        if (windows != null)
        {
            windows.Enabled = shown;
            hull.Masking = shown ? Masking.Outside : Masking.None;
            Fade(hullInWindows, shown && entered < 1, 1 - entered);
        }
        Fade(room, shown, entered);
        Fade(lockerSuit, shown && SuitReady, entered);
        Fade(suitPrint, shown && printT >= 0, entered);
        foreach (var pod in pods) Fade(pod, shown && podF.Length > POD_EMPTY, entered);
        if (!shown) return;

        var light = GameConfig.I.light;
        dark.Color = Color.Black.WithAlpha(entered * light.secretDark);
        room.Sprite = SecretRim.Get(roomSrc, Maths.RoundInt(light.secretRim));
        suitPrint?.Sprite = Tex.Pick(printF, Maths.FloorInt(printT * PRINT_FPS));
        for (int i = 0; i < pods.Length; i++) pods[i].Sprite = PodFrame(i);
    }

    static void Fade(SpriteRenderer part, bool shown, float alpha)
    {
        if (part != null) (part.Enabled, part.Color) = (shown, Color.White.WithAlpha(alpha));
    }

    /// <summary>A pod's picture: opening while it wakes somebody, else empty if it is used up, or shut.</summary>
    Sprite PodFrame(int i)
    {
        float k = podK[i];
        bool wakesNobody = podStamp[i] < Dice.Tick - 1;
        if (wakesNobody) return Tex.Pick(podF, i < podsUsed ? POD_EMPTY : 0);
        if (k <= 0) return Tex.Pick(podF, 0);
        if (wakeF.Length < 2) return Tex.Pick(podF, k > 1 ? POD_EMPTY : Maths.RoundInt(k * (POD_EMPTY - 1)));
        return k > 1 ? wakeF[^1] : wakeF[Math.Min(Maths.FloorInt(k * (wakeF.Length - 1)), wakeF.Length - 2)];
    }
}
