namespace Tarnwel;

/// <summary>
/// The signs that the designers' buttons and menus show, from the icon font. G_UNDO_STEP takes back the last step, G_UNDO
/// the edges that were added to a canvas. G_COPY copies a name, G_DUP placed pieces.
/// </summary>
public static partial class ForgeUi
{
    public const string
        G_MAGNET = "\uE2B5",         G_CHECK = "\uE06C",          G_GRIP = "\uE3B1",           G_X = "\uE1B2",
        G_TILES_S = "\uE0E9",        G_TILES_M = "\uE4FF",        G_TILES_L = "\uE167",        G_COPY = "\uE09E",
        G_PENCIL = "\uE1F9",         G_IMAGE = "\uE0F6",          G_EXTERNAL = "\uE0B9",       G_SLIDERS = "\uE29A",
        G_FLIP = "\uE6C5",           G_LAYERS = "\uE52A",         G_UP = "\uE04A",             G_DOWN = "\uE042",
        G_GROUND = "\uE455",         G_DUP = "\uE3FD",            G_GROUP = "\uE464",          G_UNGROUP = "\uE467",
        G_UNDO = "\uE148",           G_CAMERA = "\uE064",         G_TRASH = "\uE18E",          G_SCALING = "\uE2EC",
        G_BOX = "\uE1CB",            G_REFRESH = "\uE145",        G_GRID = "\uE0FF",           G_TAG = "\uE17F",
        G_SEARCH = "\uE151",         G_FOLDER = "\uE0D7",         G_FOLDER_OPEN = "\uE247",    G_FOLDER_PLUS = "\uE0D9",
        G_FOLDER_IN = "\uE334",      G_CHEV_R = "\uE06F",         G_CHEV_D = "\uE06D",         G_EYE = "\uE0BA",
        G_EYE_OFF = "\uE0BB",        G_SUN = "\uE178",            G_MOON = "\uE11E",           G_HAND = "\uE1D7",
        G_FOOTPRINTS = "\uE3B9",     G_MOUNTAIN = "\uE231",       G_MONITOR = "\uE11D",        G_IMAGES = "\uE5C4",
        G_CONTRAST = "\uE09D",       G_PERSON = "\uE21E",         G_FOLDER_SYNC = "\uE4C9",    G_UNDO_STEP = "\uE19B",
        G_ROTATE_PANEL = "\uE5D1",   G_CLIPBOARD = "\uE3E8";
}
