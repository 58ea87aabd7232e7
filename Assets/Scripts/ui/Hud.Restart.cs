namespace Tarnwel;

// The round arrow that comes in under the day board when the game is lost. Once it is fully there, any key begins a new game.
public sealed partial class Hud
{
    /// <summary>Side of the arrow's picture in canvas units.</summary>
    const float RESTART_SIZE = 56;

    /// <summary>Height of the arrow in the world, in pixels; negative is below the ground's surface.</summary>
    const float RESTART_Y = -48;

    /// <summary>Seconds until the arrow appears: after the day board's show, or after the loss if there is no board.</summary>
    const float RESTART_WAIT = 1.2f, RESTART_NO_BOARD = 4;

    /// <summary>Seconds in which the arrow comes in, and in which it spins once it is pressed.</summary>
    const float RESTART_IN = 0.8f, RESTART_SPIN = 0.45f;

    /// <summary>Degrees by which the arrow turns as it comes in.</summary>
    const float RESTART_TWIST = 110;

    /// <summary>Speed of the waiting arrow's pulse, in radians per second.</summary>
    const float RESTART_BREATH = 2.4f;

    /// <summary>Seconds in which a pressed arrow becomes fully bright.</summary>
    const float RESTART_BRIGHTEN = 0.12f;

    static readonly Color RESTART_COLOR = new Color32(200, 248, 255, 255);

    UiObject restartRoot;
    UiGroup restartGroup;
    Image restartArtImage, restartShadeImage;
    Sprite[] restartFrames;

    /// <summary>How far the arrow has come in, 0 to 1.</summary>
    float restartIn;

    /// <summary>
    /// Seconds since the arrow was pressed (negative before that), since it could be pressed, and since the game was lost.
    /// </summary>
    float restartSpin = -1, restartIdle, overT;

    /// <summary>Whether the game is lost, the arrow has fully come in, and a press starts a new game.</summary>
    public bool RestartArmed => restartIn >= 1 && restartSpin < 0;

    /// <summary>Lets the arrow spin if it may. That is only a look: the caller starts the new game.</summary>
    public void PressRestart()
    {
        if (RestartArmed) restartSpin = 0;
    }

    void BuildRestart()
    {
        restartRoot = new("restart", Object) { AnchorMin = default, AnchorMax = default, Pivot = default, Size = default };
        restartGroup = restartRoot.Add<UiGroup>();
        (restartGroup.Alpha, restartGroup.Interactable, restartGroup.CatchesPointer) = (0, false, false);
        restartFrames = Tex.Frames("ui_restart");
        restartShadeImage = RestartLayer("shade", new(2, -2), Color.Black.WithAlpha(0.7f));
        restartArtImage = RestartLayer("art", default, RESTART_COLOR);
        restartRoot.Active = false;
    }

    Image RestartLayer(string name, Vector2 at, Color color)
    {
        var image = new UiObject(name, restartRoot) { Size = new(RESTART_SIZE), Place = at }.Add<Image>();
        (image.Sprite, image.Color, image.CatchesPointer) = (restartFrames.FirstOrDefault(), color, false);
        return image;
    }

    protected override void OnLate()
    {
        if (World.I.Alive() is not { GameOver: true } w) return;
        overT += Time.Delta;
        bool due = w.Board.Lives() ? w.Board.OverRest >= RESTART_WAIT : overT >= RESTART_NO_BOARD;
        if (!due && restartIn <= 0) return;
        restartRoot.Active = true;
        restartIn = Maths.Toward(restartIn, 1, Time.RealDelta / RESTART_IN);
        PlaceRestart(w);
        TurnRestart(restartSpin >= 0 ? Spin(Time.RealDelta) : Breathe(Time.RealDelta));
    }

    /// <summary>Spins the pressed arrow, and returns its angle in degrees.</summary>
    float Spin(float dt)
    {
        restartSpin = Math.Min(restartSpin + dt, RESTART_SPIN);
        restartGroup.Alpha = Maths.Toward(restartGroup.Alpha, 1, dt / RESTART_BRIGHTEN);
        return 360 * Ease.Smooth(restartSpin / RESTART_SPIN);
    }

    /// <summary>Turns the arrow as it comes in, lets it pulse after that, and returns its angle in degrees.</summary>
    float Breathe(float dt)
    {
        if (restartIn >= 1) restartIdle += dt;
        restartGroup.Alpha = Ease.Smooth(restartIn) * (0.85f + 0.15f * Maths.Cos(RESTART_BREATH * restartIdle));
        return -RESTART_TWIST * (1 - Ease.OutBack(restartIn));
    }

    /// <summary>Shows the picture drawn for an angle: turned pictures would lose their square pixels.</summary>
    void TurnRestart(float degrees)
    {
        int count = restartFrames.Length;
        if (count == 0) return;
        int frame = Maths.Repeat(Maths.RoundInt(degrees / 360 * count), count);
        restartArtImage.Sprite = restartShadeImage.Sprite = restartFrames[frame];
    }

    void PlaceRestart(World w)
    {
        var point = new Vector2(Display.Width * 0.5f, Display.Height * 0.2f);
        if (Camera.Main is { } cam)
        {
            var seen = cam.ToScreen(new(w.Board.Lives() ? w.Board.X : cam.Object.Position.X, RESTART_Y));
            point = Maths.Round(seen.X, seen.Y);
        }
        restartRoot.Place = point / (canvas.ScaleFactor > 0.01f ? canvas.ScaleFactor : 1);
    }
}
