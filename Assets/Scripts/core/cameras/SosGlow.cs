namespace Tarnwel;

/// <summary>
/// A burning distress flare floods its owner's screen with red, and shows the other player where it is by a glow at the edge of
/// his screen.
/// </summary>
public sealed class SosGlow(SceneObject parent, World.CamView[] views, ScreenCut cut)
{
    const int ORDER = 2;

    /// <summary>
    /// A player's glow lies at the screen's edge if his half touches that over at least this share of the screen's height;
    /// otherwise it lies at the cut between the halves.
    /// </summary>
    const float EDGE_SHARE = 0.2f;

    /// <summary>
    /// The line between the halves counts as upright if its normal, a vector of length 1, rises by less than this.
    /// </summary>
    const float UPRIGHT = 0.0001f;

    readonly SosTextures textures = new();
    Canvas sosCanvas;

    /// <summary>The glow at the edge of each player's screen.</summary>
    readonly Image[] sosGlow = new Image[2];

    /// <summary>For each player, the part of the screen that the flood may cover, and the flood in it.</summary>
    readonly UiObject[] sosHalf = new UiObject[2];
    readonly RawImage[] sosFill = new RawImage[2];

    /// <summary>Opacity of the glow at the edge, and its width as a share of the screen's shorter side.</summary>
    static float SOS_GLOW_A => GameConfig.I.coop.flareEdgeBright;
    static float SOS_GLOW_W => GameConfig.I.coop.flareEdgeWidth;

    /// <summary>Updates the glows at the edges for two players in front of one screen.</summary>
    public void SignalGlow(bool split)
    {
        for (int seat = 0; seat < 2; seat++)
        {
            var flare = SosFlare.Calling(seat);
            var view = views[split ? seat : 0];
            if (!flare.Lives() || !split && Sees(seat, view, flare.X)) HideGlow(seat);
            else if (!split) GlowAtEdge(seat, flare.X < view.camX, flare.EdgeNow);
            else GlowInHalf(seat, flare.X < view.camX, flare.EdgeNow);
        }
    }

    /// <summary>Updates the flood and the glow of the one player whom this machine shows in a network game.</summary>
    public void NetSignalGlow()
    {
        for (int seat = 0; seat < 2; seat++)
        {
            bool own = seat == World.OwnSeat;
            FillHalf(seat, own ? SosFlare.Own(seat) : null, views[seat].Cam, inside: default);
            var flare = own ? SosFlare.Calling(seat) : null;
            if (!flare.Lives() || Sees(seat, views[seat], flare.X)) HideGlow(seat);
            else GlowAtEdge(seat, flare.X < views[seat].camX, flare.EdgeNow);
        }
    }

    /// <summary>
    /// Whether a seat sees a flare at x in its view. In space, in a room or on the factory's screen, a player sees none.
    /// </summary>
    static bool Sees(int seat, World.CamView view, float x) =>
        view.Cam.Lives() && Math.Abs(x - view.camX) <= view.Cam.HalfWidth && !Secrets.Covered(seat) && !World.InOrbit(seat);

    /// <summary>Frees the textures, which outlive the scene otherwise.</summary>
    public void Free() => textures.Free();

    void HideGlow(int seat)
    {
        if (sosGlow[seat].Lives()) sosGlow[seat].Enabled = false;
    }

    /// <summary>Puts out all light. Called when the second view closes, because nobody updates the glows from then on.</summary>
    public void HideSignals()
    {
        for (int seat = 0; seat < 2; seat++)
        {
            HideGlow(seat);
            if (sosHalf[seat].Lives()) sosHalf[seat].Active = false;
        }
    }

    void GlowAtEdge(int seat, bool left, float strength) =>
        ShowGlow(seat, strength, new(left ? 0 : Display.Width, Display.Height / 2f), new(left ? 1 : -1, 0), Display.Height);

    void GlowInHalf(int seat, bool left, float strength)
    {
        float edge = left ? 0 : Display.Width;
        if (HalfOnEdge(seat, edge, out float y0, out float y1))
        {
            ShowGlow(seat, strength, new(edge, (y0 + y1) / 2), new(left ? 1 : -1, 0), y1 - y0);
            return;
        }
        var inside = cut.SideOf(seat);
        // The more the cut leans, the longer it is from the screen's lower edge to the upper one.
        ShowGlow(seat, strength, Display.Size / 2, inside, Display.Height / Math.Max(Math.Abs(inside.X), 0.3f));
    }

    /// <summary>
    /// Finds the heights between which a seat's half touches the left or right edge of the screen. Returns false if that is
    /// less than <see cref="EDGE_SHARE"/>.
    /// </summary>
    bool HalfOnEdge(int seat, float edgeX, out float y0, out float y1)
    {
        var inside = cut.SideOf(seat);
        float height = Display.Height, along = (edgeX - Display.Width / 2f) * inside.X;
        (y0, y1) = (0, height);
        if (Math.Abs(inside.Y) < UPRIGHT) return along > 0;
        // The height at which the cut meets this edge of the screen.
        float meets = Math.Clamp(height / 2 - along / inside.Y, 0, height);
        if (inside.Y > 0) y0 = meets;
        else y1 = meets;
        return y1 - y0 >= EDGE_SHARE * height;
    }

    void ShowGlow(int seat, float strength, Vector2 at, Vector2 inward, float length)
    {
        BuildSosGlow();
        var glow = sosGlow[seat];
        glow.Enabled = true;
        glow.Color = SosFlare.RED with { A = strength * SOS_GLOW_A };
        glow.Box.Position = at;
        glow.Box.Angle = Maths.Atan2(inward.Y, inward.X) * Maths.TO_DEGREES;
        // The glow is brightest in its upper half: turned by 180 degrees, it would be upside down.
        glow.Box.Scale = new(1, Maths.Side(inward.X));
        glow.Box.Size = new(Math.Min(Display.Width, Display.Height) * SOS_GLOW_W, length);
    }

    /// <summary>Updates the floods for two players in front of one screen.</summary>
    public void SignalFill(bool split)
    {
        for (int seat = 0; seat < 2; seat++)
            FillHalf(seat, SosFlare.Own(seat), views[split ? seat : 0].Cam, split ? cut.SideOf(seat) : default);
    }

    /// <param name="inside">Direction from the cut to the side that the flood fills; zero for the whole screen.</param>
    void FillHalf(int seat, SosFlare flare, Camera camera, Vector2 inside)
    {
        if (!flare.Lives() || !camera.Lives())
        {
            if (sosHalf[seat].Lives()) sosHalf[seat].Active = false;
            return;
        }
        BuildSosGlow();
        textures.FillTexture(Display.Height);
        var (half, fill) = (sosHalf[seat], sosFill[seat]);
        half.Active = true;
        if (Maths.Near(inside, default))
        {
            half.Pivot = new(0.5f, 0.5f);
            (half.Place, half.Size, half.LocalAngle) = (default, Display.Size, 0);
        }
        else ScreenCut.CoverHalf(half, inside, shift: 0);

        fill.Color = SosFlare.RED with { A = flare.EdgeNow * Maths.Clamp01(GameConfig.I.coop.flareBright) };
        var burst = camera.ToScreen(flare.BurstAt);
        fill.Box.Size = 2 * Display.Size;
        fill.Box.Angle = 0;
        // Above the lower half of a screen begins the other player's picture.
        float lowest = Math.Max(inside.Y, 0) * Display.Height / 2, highest = (2 + Math.Min(inside.Y, 0)) * Display.Height / 2;
        fill.Box.Position = new(Math.Clamp(burst.X, 0, Display.Width), Math.Clamp(burst.Y, lowest, highest));
    }

    void BuildSosGlow()
    {
        if (sosCanvas.Lives()) return;
        sosCanvas = Canvas.Make("SosGlow", ORDER, parent);
        textures.FillTexture(Display.Height);
        for (int seat = 0; seat < 2; seat++)
        {
            sosHalf[seat] = ScreenCut.MakeHalf("half" + seat, sosCanvas.Object);
            sosFill[seat] = new UiObject("fill" + seat, sosHalf[seat]).Add<RawImage>();
            sosFill[seat].Texture = textures.sosFillTex;
            sosFill[seat].CatchesPointer = false;
            sosHalf[seat].Active = false;
        }
        var sprite = textures.GlowSprite();
        for (int seat = 0; seat < 2; seat++)
        {
            var glow = sosGlow[seat] = new UiObject("glow" + seat, sosCanvas.Object) { Pivot = new(0, 0.5f) }.Add<Image>();
            (glow.Sprite, glow.CatchesPointer, glow.Enabled) = (sprite, false, false);
        }
    }
}
