using System.Globalization;

namespace Tarnwel;

public sealed partial class ForgeData
{
    /// <summary>Something that is kept about a sheet: the key is the sheet's name.</summary>
    [Serializable]
    public sealed class Pair
    {
        public string key = "", value = "";
    }

    /// <summary>A folder of sheets, or of groups of placed pieces.</summary>
    [Serializable]
    public sealed class Folder
    {
        public string id = "", name = "";

        /// <summary>Id of the folder around it; empty for one at the top.</summary>
        public string parent = "";

        /// <summary>True for a folder of groups, false for one of sheets.</summary>
        public bool groups;
    }

    /// <summary>Changes of a sheet's colours. A new filter changes nothing.</summary>
    [Serializable]
    public sealed class Filter
    {
        /// <summary>bright is added to each channel. contrast + 1 multiplies a channel's distance from middle grey.</summary>
        public float bright, contrast;
        public float saturation = 1;

        /// <summary>Turn of the hue, in degrees.</summary>
        public float hue;

        /// <summary>−1 to 1: above 0 the picture gets redder and less blue.</summary>
        public float warmth;

        /// <summary>Whether the filter changes nothing that one could see.</summary>
        public bool Plain
        {
            get
            {
                const float UNSEEN = 0.001f, UNSEEN_TURN = 0.01f;
                bool sameLight = Math.Abs(bright) < UNSEEN && Math.Abs(contrast) < UNSEEN && Math.Abs(warmth) < UNSEEN;
                return sameLight && Math.Abs(saturation - 1) < UNSEEN && Math.Abs(hue) < UNSEEN_TURN;
            }
        }

        /// <summary>All values in one text: a painted picture with another key is out of date.</summary>
        public string Key => string.Create(
            CultureInfo.InvariantCulture, $"{bright:0.000}|{contrast:0.000}|{saturation:0.000}|{hue:0.0}|{warmth:0.000}");

        public Filter Copy() => (Filter)MemberwiseClone();
    }

    /// <summary>A filter that several sheets share by its name.</summary>
    [Serializable]
    public sealed class Template
    {
        public string name = "";
        public Filter filter = new();
    }

    /// <summary>The filter of a sheet: the named template's or, without a name, the sheet's own.</summary>
    [Serializable]
    public sealed class SheetFilter
    {
        public string sheet = "", template = "";
        public Filter filter = new();
    }

    /// <summary>A placed piece.</summary>
    [Serializable]
    public sealed class Item
    {
        public string id = "", sheet = "";

        /// <summary>
        /// Place of the lower edge's middle, in pixels; y counts from the ground up. A backdrop scrolls more slowly than the
        /// world: it is seen at its x only while the camera is there.
        /// </summary>
        public float x, y;
        public bool flip;

        /// <summary>Whether the piece stands in the world itself, and not far behind it.</summary>
        public bool prop;

        /// <summary>Sorting order: higher ones are drawn in front of lower ones.</summary>
        public int order;

        /// <summary>
        /// group: id of the piece's group. gi: id of the placed copy of that group to which the piece belongs. Both are empty
        /// without a group.
        /// </summary>
        public string group = "", gi = "";
        public bool hidden;

        public Item Copy() => (Item)MemberwiseClone();
    }

    /// <summary>Pieces that are placed together. Their x counts from the leftmost one.</summary>
    [Serializable]
    public sealed class Group
    {
        public string id = "", name = "", folder = "";
        public List<Item> items = [];

        /// <summary>
        /// The camera's x, from the leftmost piece, when the pieces were arranged: near and far ones fit together there.
        /// </summary>
        public float eye;
    }

    [Serializable]
    public sealed class Scene
    {
        public string biome = "";
        public List<Item> items = [];
    }

    /// <summary>A sheet's size before it was first grown, and the clear pixels that it has got since.</summary>
    [Serializable]
    public sealed class Canvas
    {
        public string sheet = "";
        public int w, h, left, right, top;
    }
}
