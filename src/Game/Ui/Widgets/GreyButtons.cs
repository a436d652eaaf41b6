namespace Thornvale.Game.Ui.Widgets;

/// <summary>Gives any wide button of the kit the look of one that cannot be used. It keeps its place and still raises its click.</summary>
public static class GreyButtons
{
    public static void SetGrey(this Button button, bool isGrey) => button.Object.SetGrey(isGrey);

    public static void SetGrey(this SceneObject button, bool isGrey) => button.GetOrAdd<GreyLook>().Set(isGrey);

    public static bool IsGrey(this SceneObject button) => button.Get<GreyLook>() is { IsGrey: true };

    /// <summary>Remembers the colours that the template gave to the button.</summary>
    sealed class GreyLook : Component
    {
        const string GreyPicture = "interface/pieces/button_off";

        static readonly Color GreyEdge = Color.Parse("#20274A");

        readonly List<(Label Label, Color Edge)> edges = [];

        /// <summary>Null while the button has its own look.</summary>
        Picture? ownPicture;

        public bool IsGrey => ownPicture is not null;

        public void Set(bool isGrey)
        {
            if (isGrey == IsGrey) return;

            var plate = Get<Image>() ?? throw new InvalidOperationException($"{Object} has no picture to turn grey.");
            (plate.Picture, ownPicture) = isGrey ? (Loop.Current.Rendering.Pictures.Get(GreyPicture), plate.Picture) : (ownPicture, null);
            if (edges.Count == 0) edges.AddRange(Object.GetAllBelow<Label>(includeInactive: true).Select(static label => (label, label.Edge)));
            foreach (var (label, edge) in edges) label.Edge = isGrey ? GreyEdge.WithAlpha(edge.A) : edge;
        }
    }
}
