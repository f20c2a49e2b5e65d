/*
 * Raised by UniversityArea once a research has its new level.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Construction;

public sealed record ResearchFinished(ResearchType Type, int Level);
