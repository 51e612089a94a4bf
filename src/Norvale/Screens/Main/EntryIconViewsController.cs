/*
 * Gathers the entry icons from the given containers once, on creation, and then makes each active
 * or not by its own CanShowIcon. This is done when the trait is enabled and at every offer
 * activation, so an icon added to a container later is not managed.
 */
using Kiln;
using Norvale.RemoteConfig;

namespace Norvale.Screens;

/// <summary>Closes the gaps that unavailable features would leave in the rows of entry icons.</summary>
public sealed class EntryIconViewsController : Trait
{
    private readonly List<BaseEntryIconView> _views = [];

    public required IReadOnlyList<Node> ViewsContainers { get; init; }

    protected override void OnCreated()
    {
        foreach (Node container in ViewsContainers)
        {
            _views.AddRange(container.FindAll<BaseEntryIconView>());
        }
    }

    protected override void OnEnabled()
    {
        GameSettings.Instance.OffersSettings.OnOfferActivation += OnOfferActivation;
        UpdateViews();
    }

    protected override void OnDisabled()
    {
        GameSettings.Instance.OffersSettings.OnOfferActivation -= OnOfferActivation;
        foreach (BaseEntryIconView view in _views)
        {
            view.Active = false;
        }
    }

    private void OnOfferActivation(SaleOffersSet offer) => UpdateViews();

    private void UpdateViews()
    {
        foreach (BaseEntryIconView view in _views)
        {
            // An icon's own UpdateView only makes it transparent and leaves it its place; Active
            // is what takes it out.
            view.Active = view.CanShowIcon();
        }
    }
}
