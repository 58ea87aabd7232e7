namespace Tarnwel;

// The tree stands on the plinth in layers: dome, gas, trunk, crown, cracks. Each shows the frame that fits the state.
public partial class TreeCore
{
    /// <summary>Pixels by which the glass stands below the deck's edge.</summary>
    const float DOME_SUNK = 3;

    /// <summary>Seconds for which a sprout shows behind a tree that begins to grow, at any level, and in which it fades.</summary>
    const float SPROUT_KEEP = 2, SPROUT_FADE = 0.6f;

    /// <summary>Sorting order of the remains of a stolen tree while nobody carries them.</summary>
    const int LOST_ORDER = Entity.BAND_PROP + Entity.L_MAIN;

    /// <summary>
    /// The layers. Gardeners come by the lift and the portal; dryLeafSr is the withered crown over the green one; lostSr is what
    /// remains of a stolen tree.
    /// </summary>
    SpriteRenderer shardSr, gasSr, domeOldSr, domeSr, sproutSr, barkSr, leafSr, liftSr, portalSr, dryLeafSr, crackSr, lostSr;

    void MakeLayers()
    {
        int band = Plinth.Band;
        shardSr = MakeLayer("shards", band - 8);
        gasSr = MakeLayer("gas", band - 7);
        gasSr.Material = World.UnlitMaterial;
        domeOldSr = MakeLayer("dome_old", band - 7);
        domeSr = MakeLayer("dome", band - 6);
        lanternSr = MakeLayer("lantern", band - 6);
        lanternSr.Material = World.UnlitMaterial;
        sproutSr = MakeLayer("sprout", band - 5);
        barkSr = MakeLayer("bark", band - 4);
        leafSr = MakeLayer("leaves", band - 3);
        liftSr = MakeLayer("lift", band + 6);
        portalSr = MakeLayer("portal", band + 8);
        dryLeafSr = MakeLayer("leaves_dry", band - 2);
        crackSr = MakeLayer("cracks", band - 1);
        crackSr.Material = World.UnlitMaterial;
        lostSr = MakeLayer("lost", LOST_ORDER);
        Dome = domeSr.Object.Add<TreeDome>();
        Dome.Tree = this;
    }

    SpriteRenderer MakeLayer(string name, int order) => Object.AddSprite(name, World.LitMaterial, order, shown: false);

    /// <summary>How far the tree has grown to its next size, 0 to 1.</summary>
    float Growth => freeGrow > 0 ? freeGrow : grown;

    void Show()
    {
        if (!barkSr.Lives()) return;
        ShowSprout();
        if (At == Stage.Uprooting) ShowTilt();
        else if (At == Stage.Growing || Growth > 0) ShowGrow(Growth);
        else ShowTree();
        ShowShards();
        if (At is Stage.Opening or Stage.Building)
        {
            ShowBuild();
            return;
        }
        domeOldSr.Enabled = false;
        domeSr.Enabled = !Freed && DomeLevel > 0;
        if (domeSr.Enabled) Put(domeSr, Tex.One(TreeSheets.Dome[DomeLevel]), DeckY - DOME_SUNK);
        ShowCracks();
    }

    static void Put(SpriteRenderer layer, Sprite sprite, float y)
    {
        layer.Enabled = true;
        layer.Sprite = sprite;
        layer.Object.LocalPosition = new(0, y);
    }

    /// <summary>Returns the frame that shows this progress, 0 to 1.</summary>
    static Sprite FrameAt(Sprite[] sheet, float k) => sheet[Plinth.FrameOf(k, sheet.Length)];

    void ShowTree()
    {
        barkSr.Enabled = leafSr.Enabled = At > Stage.NeedPlanter;
        if (!barkSr.Enabled) return;
        float foot = DeckY - RootDepth(Level);
        barkSr.FlipX = leafSr.FlipX = false;
        Put(barkSr, Tex.One(TreeSheets.Bark[Level]), foot);
        Put(leafSr, Tex.One(TreeSheets.Crown[Level]), foot);
    }

    /// <summary>Shows the tree on the way to the next level, or to its full height in the open.</summary>
    void ShowGrow(float k)
    {
        if (Tex.Maybe(TreeSheets.Grow[Level]) is not { } bark) return;
        float foot = DeckY - RootDepth(Level + 1);
        int frame = Plinth.FrameOf(k, bark.Length);
        barkSr.FlipX = leafSr.FlipX = false;
        Put(barkSr, bark[frame], foot);
        if (Tex.Maybe(TreeSheets.GrowCrown[Level]) is { } crown) Put(leafSr, crown[Math.Min(frame, crown.Length - 1)], foot);
    }

    void ShowSprout()
    {
        sproutSr.Enabled = At == Stage.Growing && stageT < SPROUT_KEEP + SPROUT_FADE;
        if (!sproutSr.Enabled) return;
        Put(sproutSr, Tex.One("tree_sprout"), DeckY - RootDepth(0));
        sproutSr.Color = Color.White.WithAlpha(1 - Maths.Clamp01((stageT - SPROUT_KEEP) / SPROUT_FADE));
    }

    /// <summary>
    /// Shows the shards of glass on the deck, or on a plinth in ruins, as the party finds it and as a thief leaves it.
    /// </summary>
    void ShowShards()
    {
        bool ready = !Plinth.Lives() || Plinth.Ready;
        shardSr.Enabled = !ready || Shards;
        if (!shardSr.Enabled) return;
        var sheet = Tex.Frames(ready ? "plinth_shards" : "plinth_shards_ruin");
        if (sheet.Length > 0) Put(shardSr, FrameAt(sheet, Shards ? Swept : Plinth.Mend), DeckY);
        if (Plinth.Lives()) shardSr.Order = Plinth.Band + (ready ? 5 : -7);
    }

    /// <summary>Shows a dome that goes up while the old one goes down, or the last one as it comes down.</summary>
    void ShowBuild()
    {
        bool next = At == Stage.Building;
        int size = next ? NextDomeLevel : Math.Clamp(DomeLevel, 1, TOP_LEVEL);
        DomeFrame(domeSr, size, domeGrow);
        domeOldSr.Enabled = false;
        if (next && DomeLevel > 0 && DomeLevel != size) DomeFrame(domeOldSr, DomeLevel, OldDomeShare);
        ShowCracks();
    }

    void DomeFrame(SpriteRenderer layer, int level, float k)
    {
        if (Tex.Maybe(TreeSheets.Build[level]) is { } sheet) Put(layer, FrameAt(sheet, Maths.Clamp01(k)), DeckY - DOME_SUNK);
    }

    /// <summary>Leans the tree that a thief pulls at, and in the end hands it to him.</summary>
    void ShowTilt()
    {
        if (Tex.Maybe(TreeSheets.Tilt[Level]) is not { } bark) return;
        bool flip = X < 0;
        int frame = Plinth.FrameOf(uproot, bark.Length);
        // The foot of the trunk is at two thirds of the sheet's width.
        float w = bark[frame].Rect.W, x = MathF.Floor(w / 3) - w / 2, y = DeckY - TILT_ROOT;
        if (flip) x = -x;
        // Up to three quarters the thief tugs the tree out of the ground; from there on it glides onto his back.
        float taken = Ease.Smooth((uproot - 0.75f) * 4);
        if (!float.IsNaN(loadX)) x = Maths.Lerp(x, loadX, taken);
        if (!float.IsNaN(loadY)) y = Maths.Lerp(y, loadY, taken);
        var at = new Vector2(Maths.Round(x) + Maths.Round(shake) * (flip ? -1 : 1), Maths.Round(y));
        Lean(barkSr, bark[frame], at, flip);
        if (Level > 0 && Tex.Maybe(TreeSheets.TiltCrown[Level]) is { } crown)
            Lean(leafSr, crown[Math.Min(frame, crown.Length - 1)], at, flip);
    }

    static void Lean(SpriteRenderer layer, Sprite sprite, Vector2 at, bool flip)
    {
        layer.Enabled = true;
        layer.Sprite = sprite;
        layer.FlipX = flip;
        layer.Object.LocalPosition = at;
    }
}
