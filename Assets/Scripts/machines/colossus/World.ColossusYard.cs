namespace Tarnwel;

// The yard at the left end of the map in which the colossus was built.
public sealed partial class World
{
    /// <summary>Pixels from the hero at which launch keys put the colossus, and the right end of its yard.</summary>
    const float COLOSSUS_SHOWN_AT = 420, YARD_SHOWN_AT = -240;

    /// <summary>Pixels by which the yard makes the map's left half longer. Set for each biome; 0 without a yard.</summary>
    public static float YARD_ROOM;

    public static float YardRoomOf(int side) => side < 0 ? YARD_ROOM : 0;

    /// <summary>X of the yard's middle; NaN without one.</summary>
    public float YardX => ColossusYard.Lives() ? ColossusYard.Position.X : float.NaN;

    public static void ApplyYardRoom()
    {
        YARD_ROOM = 0;
        if (!Biomes.Current.ColossusYard) return;
        if (Tex.Maybe(YardMock.SHEET) is [var picture, ..]) YARD_ROOM = picture.Rect.W;
        else Log.Error("Разметчик: нет листа стройки Колосса yard_mock");
    }

    /// <summary>Puts the yard's picture near the hero if a launch key asks for it.</summary>
    void ShowYard()
    {
        if (yardDemo) YardMock.Spawn(this, hero.X + YARD_SHOWN_AT);
    }

    /// <summary>
    /// Puts the colossus near the hero, or the players into it, if a launch key asks for it. Where the biome has one, he goes there.
    /// </summary>
    void ShowColossus()
    {
        if (!colossusDemo && !inColossusDemo) return;
        var own = ColossusField.I.Alive();
        var field = own ?? ColossusField.Spawn(this, hero.X + COLOSSUS_SHOWN_AT, unsaved: true);
        if (!inColossusDemo)
        {
            if (own != null && KeysAreNew) PutHero(own.X - COLOSSUS_SHOWN_AT);
            return;
        }
        LeaveSavedPlace();
        hero.X = field.Inside;
        SnapCamera(field.X, zoom: false);
        field.SeatAll();
    }
}
