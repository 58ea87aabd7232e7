using Scene = Tarnwel.BoardingData.Scene;

namespace Tarnwel;

// A scene from its first frame to its last, and what the view needs to know of it.
public sealed partial class TitanSwap
{
    const float FPS = BoardingData.Fps;

    /// <summary>Values of Scene.Anchor: where the pilot is in a pose. ANY is for searches.</summary>
    const int ANY = -1, AT_WALKER = 0, AT_TITAN = 1, RUNNING = 2;

    /// <summary>
    /// Frames of boarding in which the pilot appears (bExit), begins to run (bRun), and reaches the titan (bTitan), and in which
    /// the titan begins to rise (standStart).
    /// </summary>
    static readonly int bExit = First(BoardingData.Board, 0, ANY), bRun = First(BoardingData.Board, 0, RUNNING),
        bTitan = First(BoardingData.Board, bRun, AT_TITAN),
        standStart = Array.FindLastIndex(BoardingData.Board.Titan, static drawing => drawing >= KNEEL_END);

    /// <summary>
    /// Frames of leaving in which the titan has knelt (kneelEnd), and the pilot begins to run (lRun) and reaches the walker
    /// (lWalk).
    /// </summary>
    static readonly int kneelEnd = Array.FindIndex(BoardingData.Leave.Titan, static drawing => drawing >= KNEEL_END),
        lRun = First(BoardingData.Leave, 0, RUNNING), lWalk = First(BoardingData.Leave, lRun, AT_WALKER);

    /// <summary>True if the pilot leaves the titan, false if he boards it.</summary>
    bool leaving;

    /// <summary>Frames since the scene began.</summary>
    float g;

    /// <summary>Frame of the scene's table that is shown; BoardFrame is the titan's drawing in it.</summary>
    int sceneNow;

    Scene Table => leaving ? BoardingData.Leave : BoardingData.Board;
    int Last => Table.Titan.Length - 1;

    /// <summary>How far the view belongs to the titan, 0 to 1: it widens as the titan rises.</summary>
    public float View => phase switch
    {
        Phase.Play when leaving => Ease.Smooth(1 - (float)sceneNow / kneelEnd),
        Phase.Play => Ease.Smooth((float)(sceneNow - standStart) / (Last - standStart)),
        _ => active == Who.Titan ? 1 : 0,
    };

    /// <summary>
    /// Factor on the view's width once this change is over: 1 in a walker, usually more in the titan and less on foot. Until then
    /// "active" is the machine that the pilot leaves.
    /// </summary>
    public float DestZoom =>
        astroPart == OnFoot.Out ? GameConfig.I.camera.astroZoom : active == Who.Titan ? 1 : GameConfig.I.camera.titanZoom;

    /// <summary>Seconds until the player steers again; NaN outside a scene.</summary>
    public float PlayRemaining => InPlay ? Math.Max(0, FramesLeft) / FPS : float.NaN;

    float FramesLeft => astroPart switch
    {
        OnFoot.Out => lRun - g,
        OnFoot.In => g < bTitan ? Last - bTitan + (bTitan - g) / ASTRO_PREROLL : Last - g,
        _ => leaving ? Math.Max(Last, RunEnd + cabin.BoardTime * FPS) - g : RunEnd + Last - bTitan - g,
    };

    /// <summary>Returns the first frame from "from" on in which the pilot has a pose with this anchor.</summary>
    static int First(Scene scene, int from, int anchor) =>
        Array.FindIndex(scene.Astro, from, pose => pose >= 0 && (anchor == ANY || scene.Anchor[pose] == anchor));

    void BeginPlay(bool leave)
    {
        (phase, leaving, g, BoardFrame) = (Phase.Play, leave, 0, -1);
        if (astroPart == OnFoot.No) PlanStages();
        Sfx.At("titan_board", TitanX);
        rig.SetVisible(false);
        eyeOff.Enabled = false;
        ShowTitan(0);
        string way = leave ? "из Титана в шагоход" : "из шагохода в Титана";
        Log.Info($"Пересадка: {way}, между осями {Maths.RoundInt(heroX - TitanX)}");
    }

    /// <summary>Moves the scene on by dt seconds; returns the world x at which the view should look.</summary>
    float Play(float dt)
    {
        bool onFoot = astroPart != OnFoot.No;
        g += FPS * dt * (astroPart == OnFoot.In && g < bTitan ? ASTRO_PREROLL : 1);
        if (onFoot ? AstroTick() : leaving ? LeaveTick() : BoardTick()) EndPlay();
        return onFoot ? Walker.X : (TitanX + heroX) / 2;
    }

    /// <summary>Ends the drawn scene, and shows the machines themselves again.</summary>
    void EndPlay()
    {
        var part = astroPart;
        (active, phase, astroPart) = (leaving ? Who.Hero : Who.Titan, Phase.Free, OnFoot.No);
        HideScene();
        rig.SetVisible(true);
        rig.Facing = side;
        rig.Park();
        if (leaving) ShowParked();
        else Mark("titan_in");

        if (part == OnFoot.Out) Log.Info("Космонавт: Титан встал пустой");
        else if (part == OnFoot.In) SeatAstro();
        else EndChange();
    }

    /// <summary>Ends a change straight from one machine into the other, after its scene.</summary>
    void EndChange()
    {
        cabin.Hide(CabinSpot);
        if (leaving)
        {
            Walker?.Facing = -side;
            doll?.Face(-side);
            heroBoard.Enabled = false;
            ReleaseWalker();
            if (Walker != null) Mark("walker_in");
        }
        else ShowEmptyWalker(-side);
        Log.Info($"Пересадка окончена: едешь {(leaving ? "на шагоходе" : "на Титане")}");
    }

    /// <summary>Notes the change in the statistics, unless it happens on the titans' test stand.</summary>
    static void Mark(string id)
    {
        if (World.I.Alive() is { StatsHere: true } w && w.Titans.Alive() is not { IsOpen: true }) GameStats.Mark(id);
    }
}
