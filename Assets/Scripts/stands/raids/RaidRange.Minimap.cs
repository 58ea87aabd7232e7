using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// A strip that shows the whole world: its fence, walls and caves, and what the camera sees. A click chooses a cave or moves the
// camera.
public sealed partial class RaidRange
{
    /// <summary>Size of the map, the height of its ground line, and the size of a cave on it.</summary>
    const float MAP_W = NIGHTS * CELL_W, MAP_H = 22, MAP_GROUND = 5, MAP_CAVE_W = 7, MAP_CAVE_H = 8;

    /// <summary>Pixels from the middle of a cave's mark within which a press chooses the cave.</summary>
    const float MAP_CAVE_HIT = 6;

    UiObject map, mapFenceL, mapFenceR;

    /// <summary>Sides of the frame around what the camera sees: lower, upper, left and right.</summary>
    readonly UiObject[] mapView = new UiObject[4];
    readonly List<Image> mapCaves = [], mapWalls = [];

    void BuildMinimap()
    {
        map = Panel(top, "minimap", GLASS);
        At(map, TOP_LEFT, Vector2.Zero, new(NIGHTS_X, 5), new(MAP_W, MAP_H));
        map.Add<MapInput>().Owner = this;
        MapSet(MapRect(MAP_GROUND_C), 0, MAP_GROUND - 1, MAP_W, 1);
        (mapFenceL, mapFenceR) = (MapRect(MAP_FENCE), MapRect(MAP_FENCE));
        for (int i = 0; i < mapView.Length; i++) mapView[i] = MapRect(YEL);
    }

    UiObject MapRect(Color color)
    {
        var mark = Panel(map, "mark", color);
        mark.Get<Image>().CatchesPointer = false;
        At(mark, Vector2.Zero, Vector2.Zero, default, default);
        return mark;
    }

    Image MapMark(List<Image> pool, int i)
    {
        while (pool.Count <= i) pool.Add(MapRect(Color.White).Get<Image>());
        pool[i].Object.Active = true;
        return pool[i];
    }

    static void MapSet(UiObject mark, float x, float y, float width, float height) =>
        (mark.Place, mark.Size) = (Maths.Round(x, y), new(Math.Max(1, Maths.Round(width)), Math.Max(1, Maths.Round(height))));

    static float MapX(float x) => MAP_W * Maths.Share(World.WorldLo, World.WorldHi, x);
    static float MapWorld(float at) => Maths.Lerp(World.WorldLo, World.WorldHi, at / MAP_W);

    void Minimap()
    {
        MapFence(mapFenceL, side: -1);
        MapFence(mapFenceR, side: 1);
        MapWalls();
        MapCaves();
        float half = cam.HalfWidth, x = cam.Object.Position.X, left = MapX(x - half), right = MapX(x + half);
        MapSet(mapView[0], left, 0, right - left, 1);
        MapSet(mapView[1], left, MAP_H - 1, right - left, 1);
        MapSet(mapView[2], left, 0, 1, MAP_H);
        MapSet(mapView[3], right - 1, 0, 1, MAP_H);
    }

    void MapFence(UiObject bar, int side)
    {
        float reach = w.FenceReach(side);
        bar.Active = reach > 0;
        float home = MapX(w.HqX), end = MapX(w.HqX + reach * side);
        if (bar.Active) MapSet(bar, Math.Min(home, end), MAP_GROUND, Math.Abs(end - home), 2);
    }

    void MapWalls()
    {
        int used = 0;
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives() || !Stands(wall)) continue;
            var mark = MapMark(mapWalls, used++);
            mark.Color = wall.Solid ? INK : INK.WithAlpha(0.4f);
            MapSet(mark.Box, MapX(wall.X) - 1, MAP_GROUND, 2, Math.Max(wall.Level, 1) * 3 + 4);
        }
        mapWalls.HideFrom(used);
    }

    void MapCaves()
    {
        float front = w.FrontCave(side);
        int used = 0;
        foreach (var cave in w.Caves)
        {
            if (!cave.Lives()) continue;
            var mark = MapMark(mapCaves, used++);
            bool isFront = Maths.Side(cave.X) == side && Math.Abs(Math.Abs(cave.X) - front) < 1;
            mark.Color = isFront ? RED : cave.Alive ? MAP_CAVE : MAP_CAVE_GONE;
            MapSet(mark.Box, MapX(cave.X) - MAP_CAVE_W / 2, MAP_GROUND, MAP_CAVE_W, MAP_CAVE_H);
        }
        mapCaves.HideFrom(used);
    }

    /// <summary>Chooses the cave that was pressed on the map, or else moves the camera there. A drag only moves it.</summary>
    void MapPress(Vector2 screen, bool drag)
    {
        if (!map.TryLocal(screen, out var at)) return;
        float x = at.X - map.Rect.X;
        var cave = drag ? null : w.Caves.Where(cave => cave.Lives() && Math.Abs(MapX(cave.X) - x) <= MAP_CAVE_HIT)
            .MinBy(cave => Math.Abs(MapX(cave.X) - x));
        if (cave == null) view.GlideTo(MapWorld(x));
        else SelectCave(Maths.Side(cave.X), CavesOf(Maths.Side(cave.X)).IndexOf(cave));
    }

    /// <summary>Passes the pointer's presses and drags on to the map.</summary>
    public sealed class MapInput : Component, IPointerDown, IDrag
    {
        public RaidRange Owner;

        public void OnPointerDown(PointerEvent e) => Tell(e, drag: false);
        public void OnDrag(PointerEvent e) => Tell(e, drag: true);

        void Tell(PointerEvent e, bool drag)
        {
            if (e.Button == PointerButton.Left) Owner.MapPress(e.Position, drag);
        }
    }
}
