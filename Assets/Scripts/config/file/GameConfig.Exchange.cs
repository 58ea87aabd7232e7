namespace Tarnwel;

/// <summary>Two copies of the game that play together both run on the host's values.</summary>
public partial class GameConfig
{
    [Lasting(Because.LINK)]
    static ConfigFile adopted;

    public static bool Adopted => adopted != null;

    /// <summary>What the host sends.</summary>
    public static string StoreJson() => Json.Write(Store);

    /// <summary>What must be alike on both machines: all but what players set for their own.</summary>
    public static string WorldJson()
    {
        // Asked once a second in the middle of play, where a copy of everything would cost too much.
        var (music, sounds, game) = (I.music, I.sounds, I.game);
        var own = (music.on, music.volume, sounds.sfxOn, sounds.sfx, game.viewScale, game.vsync, game.screenMode, game.fpsOn);
        music.on = music.volume = sounds.sfxOn = sounds.sfx = game.viewScale = game.vsync = game.screenMode = game.fpsOn = 0;
        var touch = I.mobile;
        I.mobile = null;
        string json = Json.Write(I);
        I.mobile = touch;
        (music.on, music.volume, sounds.sfxOn, sounds.sfx, game.viewScale, game.vsync, game.screenMode, game.fpsOn) = own;
        return json;
    }

    /// <summary>Those settings of the player's own as they are now: no file knows what he changed in a shared game.</summary>
    static void KeepOwn(GameConfig from, GameConfig to)
    {
        (to.music.on, to.music.volume) = (from.music.on, from.music.volume);
        (to.sounds.sfxOn, to.sounds.sfx) = (from.sounds.sfxOn, from.sounds.sfx);
        (to.game.viewScale, to.game.vsync) = (from.game.viewScale, from.game.vsync);
        (to.game.screenMode, to.game.fpsOn) = (from.game.screenMode, from.game.fpsOn);
        to.mobile = from.mobile;
    }

    /// <summary>Takes over a file for as long as the two play together. A guest's own files are left alone meanwhile.</summary>
    public static void Adopt(string json, bool guest)
    {
        if (ReadSent(json) is not { } sent) return;
        adopted = sent;
        if (!guest) return;
        Frozen = true;
        Load();
    }

    /// <summary>Sets a difficulty that both sides take at one tick; it also holds for their next world.</summary>
    public static void ShareDifficulty(int level)
    {
        I.hardness.difficultyLevel = level;
        if (adopted != null) adopted.values.hardness.difficultyLevel = level;
    }

    /// <summary>A host who is alone again keeps the values it plays with; its next world reads its own file.</summary>
    public static void StopSharing() => adopted = null;

    /// <summary>Back to the player's own file.</summary>
    public static void Unadopt()
    {
        if (adopted == null) return;
        adopted = null;
        Frozen = false;
        Load(sharing: true);
    }

    static ConfigFile ReadSent(string json)
    {
        try
        {
            return Json.Read<ConfigFile>(json) is { } sent ? Sound(sent, "от хозяина игры") : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
